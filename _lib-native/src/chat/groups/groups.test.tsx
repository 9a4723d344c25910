/*
 * Checks the friend search on its own and then the group pages in the drawn app. The app tests log
 * in against a test chat server, open a page by its route, act as the member would, and look at
 * three things: the open route, the local database and the commands that the server received.
 * Since answers arrive by themselves, nearly every step waits for a visible result before the next
 * one.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { directChat } from "../../../../test/chat";
import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { reachChat } from "../../../../test/reachChat";
import { logIn, say } from "../../../../test/world";
import { cells } from "../../cells/cells";
import { getNabriId } from "../../messenger/connection/mqttData";
import { publish } from "../../messenger/connection/publish";
import { databaseCallback } from "../../messenger/database/databaseCallback";
import type { Roster } from "../../messenger/database/rows";
import { publishGroupMemberQueryRequest } from "../../messenger/groups/groupQueries";
import { queryRosterItemByRosterId } from "../../messenger/rosters/rosterRows";
import { navigate } from "../../navigation/navigationRef";
import { toastAtom } from "../../toast/toast";
import { findFriends } from "./newGroup";

const ann = "7000000000000200001";
const mint = "7000000000000200006";

/**
 * Gives the group commands of one type in the order in which they were recorded: "a" founds a
 * group, "b" invites and "m" changes the rules. Their number shows whether a double tap was sent
 * twice.
 */
const commands = async (type: string) =>
  (await directChat()).flatMap(({ packet: { groupConfigRequest: sent } }) =>
    sent?.type === type ? [sent] : [],
  );
const open = (...route: Parameters<typeof navigate>) => act(async () => navigate(...route));
const tick = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole("checkbox", { name })));
/**
 * Looks in the phone's database, so it finds nothing until the group has arrived there; callers
 * wait for it first.
 */
const groupCalled = (subject: RegExp) =>
  databaseCallback((database) =>
    database.find("Roster", { type: "G" }).find((group) => subject.test(group.subject ?? "")),
  );
/** The member's own group, with its people known. */
async function ownGroup(): Promise<string> {
  await waitFor(() => expect(groupCalled(/หนังสือ/)).toBeTruthy());
  const { rosterId } = groupCalled(/หนังสือ/)!;
  // The members are not there by themselves and have to be asked for. More than three rows show
  // that they have come.
  await publishGroupMemberQueryRequest(publish, rosterId);
  await waitFor(() =>
    expect(
      databaseCallback((db) => db.count("GroupMembership", { groupId: rosterId })),
    ).toBeGreaterThan(3),
  );
  return rosterId;
}

// Case does not matter, but a part of a name or number does not count: "089" finds the first
// friend and not "0891". Blank text finds nobody.
test.each([
  ["ANN", ["1"]],
  [" an ", []],
  ["Boss", ["2"]],
  ["089", ["1"]],
  ["  ", []],
])("%j names %j in full", (text, ids) => {
  const friends = [
    { rosterId: "1", nick: "Ann", mobile: "089" },
    { rosterId: "2", nickName: "boss", mobile: "0891" },
  ] as Roster[];
  expect(findFriends(friends, text).map(({ rosterId }) => rosterId)).toEqual(ids);
});

describe("in the app", () => {
  beforeEach(async () => {
    await directChat({ reachable: true });
    await logIn("0822222222", "lumora2");
    await drawApp();
    // One friend's row with its status shows that the roster has arrived, which the pages below
    // build on.
    await waitFor(() => expect(queryRosterItemByRosterId(mint)?.status).toBe("A"));
    await reachChat();
  });

  test("two quick taps found one group, and its chat takes the place of the page", async () => {
    await open("RoomGroup");
    await screen.findByRole("checkbox", { name: "แอน สุพรรษา" });
    // Nobody is ticked yet, so this press must end in a text and send nothing. The single command
    // expected at the end covers that too.
    await press("สร้าง");
    expect(cells.get(toastAtom).join()).toContain("กรุณาเลือกสมาชิก");
    await tick("แอน สุพรรษา");
    await pressTwice("สร้าง");
    await waitFor(() => expect(openRoute()?.name).toBe("Chat"));
    // One entry for two taps. The ticked friend comes first and the member last, and the title
    // follows the same order.
    expect(await commands("a")).toMatchObject([
      { members: [ann, getNabriId()], subject: "แอน สุพรรษา,สมชาย รุ่งเรือง" },
    ]);
  });

  test("a name that the phone does not know yet cannot be wiped", async () => {
    // Nobody has asked for the people of this group so far.
    await waitFor(() => expect(groupCalled(/ทริป/)).toBeTruthy());
    const groupId = groupCalled(/ทริป/)!.rosterId;
    // But in a run before this one.
    databaseCallback((db) => db.update("GroupMembership", { groupId }, { subscribe: "" }));
    await open("GroupConfig", { id: groupId, type: "updateNick" });
    const button = await screen.findByRole("button", { name: "การยืนยัน" });
    expect(button).toBeDisabled();
    // The answer fills the row again, which frees the button without a word typed.
    await publishGroupMemberQueryRequest(publish, groupId);
    await waitFor(() => expect(button).toBeEnabled());
  });

  test("an editor stays open while others change their names, and closes with its own answer", async () => {
    const id = await ownGroup();
    await open("GroupConfig", { id, type: "updateNick" });
    await screen.findByLabelText("ชื่อเล่น");
    await fill({ ชื่อเล่น: "Chai" });
    // Lets a nickname change by somebody else arrive, with the same letter as the member's own.
    await say("nickname 0822222222");
    // Waits until the change is stored; checked earlier, the page would be open merely because
    // nothing had happened yet.
    await waitFor(() =>
      expect(
        databaseCallback((db) =>
          db.find("GroupMembership", { groupId: id, groupNick: { not: null } }),
        ),
      ).toHaveLength(1),
    );
    expect(openRoute()?.name).toBe("GroupConfig");
    // What was typed must survive the redrawing that the new row causes.
    expect(screen.getByLabelText("ชื่อเล่น").props.value).toBe("Chai");
    await press("การยืนยัน");
    await waitFor(() => expect(openRoute()?.name).not.toBe("GroupConfig"));
  });

  test("a second switch takes the first one along", async () => {
    const id = await ownGroup();
    await open("GroupConfigProperty", { id, role: "owner" });
    const [approve, subject] = await Promise.all([
      screen.findByLabelText("ยืนยันคำเชิญเข้ากลุ่ม"),
      screen.findByLabelText(/เฉพาะเจ้าของกลุ่ม/),
    ]);
    await waitFor(() => expect(approve).toBeEnabled());
    // Both switches move within one step, so the second change is made before an answer to the
    // first can have come.
    await act(async () => {
      fireEvent(approve!, "valueChange", false);
      fireEvent(subject!, "valueChange", true);
    });
    await waitFor(async () => expect(await commands("m")).toHaveLength(2));
    // The second message repeats the first one's `needApprove: false`; built on the stored
    // settings alone, it would lose it.
    expect((await commands("m")).map(({ config }) => JSON.parse(config!))).toEqual([
      { needApprove: false, modifySubject: false, maxMember: 200 },
      { needApprove: false, modifySubject: true, maxMember: 200 },
    ]);
  });

  test("friends outside the group are invited, and the page closes with the answer", async () => {
    const id = await ownGroup();
    await open("GroupMembers", { id, type: "addGroupMember" });
    await screen.findByRole("checkbox", { name: "แอน สุพรรษา" });
    // Somebody who is already a member is not offered.
    expect(screen.queryByRole("checkbox", { name: "ครูเจี๊ยบ" })).toBeNull();
    await tick("แอน สุพรรษา");
    // The button's text ends with a count in brackets, so the pattern fixes just its beginning.
    await pressTwice(/^เชิญ\(/);
    await waitFor(() => expect(openRoute()?.name).not.toBe("GroupMembers"));
    expect(cells.get(toastAtom).join()).toContain("เชิญสำเร็จ");
    // The list has to match in length as well, so the second tap must not have sent another
    // invitation.
    expect(await commands("b")).toMatchObject([{ groupId: id, members: [ann] }]);
  });
});
