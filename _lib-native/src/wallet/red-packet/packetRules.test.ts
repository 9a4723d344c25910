/*
 * Checks the rules of red packets as tables of packet, status, member and expected outcome. The
 * first table joins leadsToRecords and coverContentOf in the order a press needs them, the second
 * covers the line in the bubble. The rules are plain functions, so no app or server is needed.
 */
import type { ChatWallet } from "../redPacketRequests";
import { coverContentOf, leadsToRecords, statusLineOf } from "./packetRules";

const [sender, receiver, other] = ["1", "2", "3"];
const personal = { walletType: "PERSONAL", grantUserId: sender, exclusiveUserId: receiver };
/**
 * The empty receiver id matches no member, so no row with this packet can take the path of a
 * receiver.
 */
const group = { walletType: "RANDOM", grantUserId: sender, exclusiveUserId: "" };

const records = "records";
const details = { showDetails: true };
const closed = { showDetails: false };

/** What a press on the packet leads to. */
const press = (packet: ChatWallet, me: string | undefined) =>
  leadsToRecords(packet, me) ? records : coverContentOf(packet, me);

// The status is merged into the packet for each row. "RECEIVED_ALL" shows why the member matters:
// the sender is led to the records by the first rule, while another member passes all the rules of
// leadsToRecords and gets a notice from coverContentOf.
test.each<[ChatWallet, string, string | undefined, unknown]>([
  [personal, "PENDING", sender, records],
  [personal, "PENDING", receiver, { button: "+YpCZw", canReturn: true, ...closed }],
  [personal, "PENDING", other, { notice: "rRY4/O", ...closed }],
  [personal, "RETURNED", sender, records],
  [personal, "RECEIVED", other, { notice: "rRY4/O", ...closed }],
  [personal, "OVERDUE_DAY", sender, { notice: "XVxDWr", ...closed }],
  [group, "PENDING", sender, { button: "Wk2vrN", ...details }],
  [group, "PENDING", other, { button: "Wk2vrN", ...closed }],
  [group, "RECEIVED", other, records],
  [group, "RECEIVED_ALL", other, { notice: "lqcVTv", ...closed }],
  [group, "RECEIVED_ALL", sender, records],
  [group, "SOMETHING_NEW", other, undefined],
  // A phone that does not know its own id yet is nobody's receiver.
  [
    { ...personal, exclusiveUserId: undefined },
    "PENDING",
    undefined,
    { notice: "rRY4/O", ...closed },
  ],
])("pressed: %j, %s, by %s", (packet, status, me, outcome) => {
  expect(press({ ...packet, status }, me)).toEqual(outcome);
});

test.each<[ChatWallet, string, string, object]>([
  [group, "PENDING", other, { text: "…" }],
  [group, "RETURNED", other, {}],
  [personal, "SOMETHING_NEW", receiver, { text: "…" }],
  [personal, "RETURNED", sender, { id: "8x972f" }],
  [personal, "RECEIVED", sender, { id: "aPe9RN" }],
  [personal, "PENDING", sender, {}],
  [personal, "RECEIVED", other, {}],
])("the line of %j, %s, for %s", (packet, status, me, line) => {
  // Each row carries the same server text, so an expected text proves that the server's words came
  // through, and an empty object that they were held back.
  expect(statusLineOf({ ...packet, status, statusString: "…" }, me)).toEqual(line);
});
