/*
 * Tests forwarding at two levels. The table checks forwardedBodies alone, message by message. The
 * tests in the app log in, open the two pickers by their routes and press what a member would
 * press; what went out is then read back from the direct chat's packets. They lean on the people
 * and the group of the test world, and on the texts of the app as it shows them.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { directChat } from "../../../../test/chat";
import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { reachChat } from "../../../../test/reachChat";
import { logIn } from "../../../../test/world";
import { publish } from "../../messenger/connection/publish";
import { databaseCallback } from "../../messenger/database/databaseCallback";
import { publishGroupMemberQueryRequest } from "../../messenger/groups/groupQueries";
import { queryRosterItemByRosterId } from "../../messenger/rosters/rosterRows";
import { goBack, navigate } from "../../navigation/navigationRef";
import { forwardedBodies, type TransferOption } from "./forwarding";

const ann = "7000000000000200001";
const mint = "7000000000000200006";
/**
 * The label of the dialog's text field: it serves to fill the field, and to tell whether the
 * dialog is open.
 */
const leaveMessage = "ฝากข้อความถึงเพื่อน";

/**
 * Gives a pair of receiver and parsed body for each message, in the order of the packets. Packets
 * without a message request, and those of channelType "D", are left out.
 */
const sent = async () =>
  (await directChat()).flatMap(({ packet: { memberMessageRequest: message } }) =>
    message && message.channelType !== "D" ? [[message.toId, JSON.parse(message.body)]] : [],
  );

type Item = TransferOption["messages"][number];

// A caption becomes a text of its own after the media, and pictures go one by one: "a,b" with
// "trip" makes three bodies. Fields such as image, video, text and TN do not go along.
test.each<[string, Item, object[]]>([
  ["a text", { C: "T", T: "hi", text: "hi" }, [{ C: "T", T: "hi" }]],
  [
    "pictures with a caption",
    { C: "P", P: "a,b", image: "a,b", TN: "small", T: "trip" },
    [
      { C: "P", P: "a" },
      { C: "P", P: "b" },
      { C: "T", T: "trip" },
    ],
  ],
  [
    "a film with a caption",
    { C: "V", V: "v", video: "v", T: "trip" },
    [
      { C: "V", V: "v" },
      { C: "T", T: "trip" },
    ],
  ],
  ["a product", { C: "M", T: "7" }, [{ C: "M", T: "7" }]],
  ["a short video", { C: "W", T: "12" }, [{ C: "W", T: "12" }]],
  ["a person's card", { C: "U", T: ann }, [{ C: "U", T: ann }]],
  ["a group's card", { C: "B", T: "8" }, [{ C: "B", T: "8" }]],
])("%s goes on as it is", (_, item, bodies) => {
  // The trip through JSON leaves what would really be sent, as fields set to undefined vanish on
  // the way.
  expect(JSON.parse(JSON.stringify(forwardedBodies([item])))).toEqual(bodies);
});

describe("in the app", () => {
  beforeEach(async () => {
    await logIn("0822222222", "lumora2");
    await drawApp();
    // The picker shows only chats with status "A", so the tests wait until this one has it.
    await waitFor(() => expect(queryRosterItemByRosterId(mint)?.status).toBe("A"));
    await reachChat();
  });

  test("a message goes to each chosen chat once, behind a few words", async () => {
    // Messages may have gone out before, so only what is added from here on is compared.
    const before = (await sent()).length;
    const messages = [{ C: "T", T: "hi", text: "hi" }];
    await act(async () =>
      navigate("TransferUser", { option: { transferTarget: "MESSAGE", messages } }),
    );
    await screen.findByText("มิ้นท์ ปาริชาติ");
    await press("เลือกหลายแชท");
    const tick = (name: string) => fireEvent.press(screen.getByRole("checkbox", { name }));
    tick("มิ้นท์ ปาริชาติ");
    // The search hides the first chat but must not lose its tick, hence the 2 on the button
    // afterwards.
    await fill({ กรอกเบอร์โทรศัพท์หรือชื่อเล่น: "แอน" });
    await waitFor(() => expect(screen.queryByText("มิ้นท์ ปาริชาติ")).toBeNull());
    tick("แอน สุพรรษา");
    await press("ส่ง(2)");
    // A cancel keeps the ticks while several chats are allowed: the button still says 2.
    await press("ยกเลิก");
    await press("ส่ง(2)");
    await fill({ [leaveMessage]: " look " });
    await pressTwice("ส่ง");
    await waitFor(() => expect(openRoute()?.name).not.toBe("TransferUser"));
    // Two chats with the words and the message each make 4. If the second of the two quick taps
    // also sent, there would be 8.
    await waitFor(async () => expect((await sent()).length).toBe(before + 4));
    // The chats come in the order they were ticked, the words before the message, and the spaces
    // around the words are kept.
    expect((await sent()).slice(before)).toEqual([
      [mint, { C: "T", T: " look " }],
      [mint, { C: "T", T: "hi" }],
      [ann, { C: "T", T: " look " }],
      [ann, { C: "T", T: "hi" }],
    ]);
  });

  test("a card is offered to whoever does not know it", async () => {
    const offered = () =>
      screen.queryAllByRole("checkbox").map(({ props }) => props.accessibilityLabel);
    const { rosterId } = queryRosterItemByRosterId(ann)!;
    await act(async () => navigate("GroupRoster", { id: rosterId, type: "P" }));
    // Waits for a chat that belongs in the list, so that a missing one below is truly left out and
    // not just late.
    await screen.findByRole("checkbox", { name: "มิ้นท์ ปาริชาติ" });
    expect(offered()).not.toContain("แอน สุพรรษา");
    expect(offered().join()).not.toContain("Lumora");
    // With nobody ticked the button does nothing, so the dialog's field must not appear.
    await press("ส่ง(0)");
    expect(screen.queryByLabelText(leaveMessage)).toBeNull();
    await act(async () => goBack());

    const trip = databaseCallback((database) =>
      database.find("Roster", { type: "G" }).find(({ subject }) => subject?.includes("เชียงใหม่")),
    )!;
    // The picker offers no person until it knows the group's members, so they are fetched and
    // awaited before it opens.
    await publishGroupMemberQueryRequest(publish, trip.rosterId);
    await waitFor(() =>
      expect(
        databaseCallback((db) => db.count("GroupMembership", { groupId: trip.rosterId })),
      ).toBeGreaterThan(4),
    );
    await act(async () => navigate("GroupRoster", { id: trip.rosterId, type: "G" }));
    await screen.findByRole("checkbox", { name: "ครูเจี๊ยบ" });
    // The group is offered its own card, since only persons are checked against the members.
    expect(offered()).toContain(trip.subject);
    expect(offered()).not.toContain("มิ้นท์ ปาริชาติ");
  });

  test("a message that was to go on is not for the next member to forward", async () => {
    const messages = [{ C: "T", T: "hi", text: "hi" }];
    await act(async () =>
      navigate("TransferUser", { option: { transferTarget: "MESSAGE", messages } }),
    );
    await screen.findByText("มิ้นท์ ปาริชาติ");
    // The login changes while the picker is open with a message in hand, and the screen has to
    // close by itself.
    await act(() => logIn());
    await waitFor(() => expect(openRoute()?.name).not.toBe("TransferUser"));
  });
});
