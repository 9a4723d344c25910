/*
 * Lets people of the town act towards a member: they write, ask for friendship, open, rename and
 * dismiss groups. The same actions run when somebody says the word, or by themselves after an
 * arrival if words.patience is set. They share a counter that rotates through friends and texts,
 * and they throw when the town does not allow them. Two more words disturb the line itself.
 */
import { groupCommand } from "../../chat/groupCommands";
import { mediaBodies } from "../../chat/media";
import type { Area } from "../../handlers";
import type { Said } from "../../words";

const greetings = [
  "ทำอะไรอยู่ 😊",
  "เย็นนี้ว่างไหม มีเรื่องจะเล่า",
  "เห็นโปรร้านนี้หรือยัง น่าสนใจมาก",
  "อย่าลืมนัดพรุ่งนี้นะ",
];
const nicknames = ["คนรักหนังสือ 📖", "หนอนน้อย 🐛", "นักอ่านเที่ยงคืน 🌙"];
const subjects = ["ปาร์ตี้ปีใหม่ 🎉", "วิ่งเช้าวันเสาร์ 🏃", "หารค่าข้าว 🍜"];

/** People of the town have a life of their own, and the line to them has its faults. */
export const life: Area = ({ chat, words }) => {
  // Moved on by friend and rename, so that repeated words reach different people and texts.
  let turn = 0;
  const friends = (me: string) =>
    chat.people.town.filter(({ chatId }) => chat.relations.mayWrite(chatId, me));
  const friend = (me: string) => {
    const all = friends(me);
    // With no friends the remainder is NaN, which finds nobody and leads to the error below.
    const chosen = all[turn++ % all.length];
    if (!chosen) throw new Error("The member has no friends yet.");
    return chosen;
  };

  const write = ({ member, rest }: Said) => {
    const { chatId, nick } = friend(member.nabriId);
    const { picture, voice } = mediaBodies(chat.shopUrl);
    // The first word picks a media body; anything else, or nothing, leaves this undefined.
    const media = { picture, voice }[rest[0] ?? ""];
    // A media body travels as JSON text. Otherwise the words said are sent, or a greeting if there
    // were none.
    const text = media
      ? JSON.stringify(media(turn))
      : rest.join(" ") || greetings[turn % greetings.length]!;
    chat.say(chatId, member.nabriId, "P", text);
    return `${nick} has written to ${member.mobile}`;
  };

  const ask = ({ member }: Said) => {
    const me = member.nabriId;
    // Passes over friends and those who have asked before, so saying the word again brings
    // somebody new.
    const stranger = chat.people.town.find(
      ({ chatId }) => chat.relations.get(me, chatId)?.status !== "A" && !asked.has(me + chatId),
    );
    if (!stranger) throw new Error("Everybody has asked already.");
    asked.add(me + stranger.chatId);
    chat.requestFriendship(stranger.chatId, me, "สวัสดีครับ ขอเป็นเพื่อนด้วยคน");
    return `${stranger.nick} asks ${member.mobile} for friendship`;
  };
  // Holds the member's id joined with the asker's. It stands below ask, but is read only once ask
  // is called, when it exists.
  const asked = new Set<string>();

  const newGroups = new Map<string, { groupId: string; ownerId: string }[]>();
  const group = ({ member, rest }: Said) => {
    const me = member.nabriId;
    const { chatId: ownerId, nick } = friend(me);
    // The member comes first, so the cut to five cannot drop them.
    const members = [me, ...friends(me).map(({ chatId }) => chatId)].slice(0, 5);
    const subject = rest.join(" ") || subjects[turn % subjects.length]!;
    groupCommand(chat, ownerId, { requestId: "", memberId: ownerId, type: "a", members, subject });
    // Counts on the group just made being the last in the member's list.
    const { groupId } = chat.groups.of(me).at(-1)!;
    // Remembered with its owner, since dismiss has to act in the owner's name.
    newGroups.set(me, [...(newGroups.get(me) ?? []), { groupId, ownerId }]);
    chat.later(1500, () => chat.say(ownerId, groupId, "G", "ยินดีต้อนรับทุกคน 👋"));
    return `${nick} has put ${member.mobile} into "${subject}"`;
  };

  const dismiss = ({ member }: Said) => {
    // Takes the newest group off the list, so saying it again dismisses the one before.
    const last = newGroups.get(member.nabriId)?.pop();
    if (!last) throw new Error('There is no such group. Say "group" first.');
    const { groupId, ownerId } = last;
    groupCommand(chat, ownerId, {
      requestId: "",
      memberId: ownerId,
      type: "k",
      groupId,
      members: [],
    });
  };

  const rename = ({ member }: Said) => {
    const me = member.nabriId;
    // Needs a group that the member owns and is still in, with somebody else present to take the
    // new nickname.
    const first = chat.groups.of(me).find((each) => each.ownerId === me && each.has(me));
    const chatId = first?.present.find((id) => id !== me);
    if (!first || !chatId) throw new Error("The member has no group of their own yet.");
    const nick = nicknames[turn++ % nicknames.length]!;
    const request = { requestId: "", memberId: chatId, members: [], groupId: first.groupId };
    groupCommand(chat, chatId, { ...request, type: "g", groupNick: nick });
    return `${chat.people.byChatId(chatId)?.nick} is called "${nick}" in "${first.subject}" now`;
  };

  words.add("nickname", "somebody changes their nickname in the member's group", rename);
  words.add(
    "write",
    'a friend writes first; also "write picture", "write voice", "write …"',
    write,
  );
  words.add("befriend", "somebody asks the member for friendship", ask);
  words.add("group", "a friend puts the member into a new group", group);
  words.add("dismiss", "the newest such group is dismissed", dismiss);
  words.add("cut", "all lines to the chat are cut", () => chat.broker.cut());
  words.add("lose", "the next echo of the chat gets lost, or as many as you say", ({ rest }) => {
    // No number, or 0, counts as one. Repeated words add up.
    chat.echoesToLose += Number(rest[0]) || 1;
  });

  chat.onArrival = (chatId) => {
    const member = chat.people.memberOf(chatId);
    const { patience } = words;
    // Without a patience nothing happens by itself.
    if (patience === undefined || !member || !chat.knowsTown(chatId)) return;
    // The order matters: dismiss needs the group made three steps earlier. The steps run at one to
    // six times the patience.
    for (const [number, happen] of [write, ask, group, rename, write, dismiss].entries()) {
      chat.later(patience * (number + 1), () => {
        try {
          // Every action may throw, for instance when no friend is left; one failure must not stop
          // the others.
          happen({ member, rest: [] });
        } catch {
          // The member has changed the town meanwhile.
        }
      });
    }
  };
  return {};
};
