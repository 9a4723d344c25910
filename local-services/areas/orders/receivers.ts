/*
 * Keeps the members' delivery addresses: listing, saving, choosing the default and deleting. The
 * handlers work on the address list of the member's shopper, which is also where placing an order
 * looks for its receiver. The default flag is moved by one helper that rewrites it on the whole
 * list, so two addresses cannot both end up with it.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { areaName, areasIn } from "./areaTree";
import type { Receiver } from "./orderRecords";
import { defaultReceiver, type Shopper } from "./shoppers";

/**
 * One count for all members, so two saved addresses do not share an id.
 */
let saved = 0;

/** What keeps a new address from being saved. */
function faultOf({ consignee, address, phone, zipCode, areaId }: Record<string, unknown>) {
  // The first fault found is the one told; undefined means that the address can be saved.
  if (!consignee || !address) return "กรุณากรอกชื่อและที่อยู่ให้ครบถ้วน";
  if (!areaName(areaId)) return "กรุณาเลือกจังหวัด อำเภอ และตำบล";
  if (!/^\d{5}$/.test(String(zipCode))) return "รหัสไปรษณีย์ไม่ถูกต้อง";
  // A leading zero and nine or ten digits in all, without spaces or dashes.
  if (!/^0\d{8,9}$/.test(String(phone))) return "เบอร์โทรศัพท์ไม่ถูกต้อง";
  return undefined;
}

/** There is one default, and the newest address takes over where it has gone. */
function makeDefault(shopper: Shopper, receiver: Receiver | undefined): void {
  // Compares objects, not ids, so the receiver has to be in the list already. With undefined, no
  // address stays the default.
  for (const each of shopper.receivers) each.isDefault = each === receiver;
}

/** The members' addresses, and the areas that parcels are sent to. */
export const receivers: Area = ({ shoppers }) => {
  // Serves both POST and GET, so the id may come from the body or the query; the body goes first.
  const remove = forMembers(({ member, body, query }) => {
    const shopper = shoppers.of(member);
    const id = String(body.receiverId ?? query.receiverId);
    const found = shopper.receivers.find((each) => String(each.id) === id);
    if (!found) return refuse(1, "ไม่พบที่อยู่นี้");
    shopper.receivers = shopper.receivers.filter((each) => each !== found);
    // Saving appends, so the last address is the newest. When none is left, there is nothing to
    // flag.
    if (found.isDefault) makeDefault(shopper, shopper.receivers.at(-1));
    return ok();
  });

  return {
    "GET /api/public/getArea": ({ query }) => ok(areasIn(query.parentId)),

    "GET /api/receiver/list": forMembers(({ member }) =>
      ok({ content: shoppers.of(member).receivers }),
    ),

    "GET /api/receiver/getDefaultReceiver": forMembers(({ member }) =>
      ok(defaultReceiver(shoppers.of(member))),
    ),

    "POST /api/receiver/save": forMembers(({ member, body }) => {
      const fault = faultOf(body);
      if (fault) return refuse(1, fault);
      const shopper = shoppers.of(member);
      const receiver: Receiver = {
        id: 3_000_001 + saved++,
        consignee: String(body.consignee),
        phone: String(body.phone),
        address: String(body.address),
        areaName: areaName(body.areaId) ?? "",
        zipCode: String(body.zipCode),
        areaId: Number(body.areaId),
        isDefault: false,
      };
      shopper.receivers.push(receiver);
      // Only the string "true" asks for the default. A member's first address becomes it anyway,
      // as there is no other.
      if (body.isDefault === "true" || !defaultReceiver(shopper)) makeDefault(shopper, receiver);
      return ok();
    }),

    "POST /api/receiver/updateDefault": forMembers(({ member, body }) => {
      const shopper = shoppers.of(member);
      const found = shopper.receivers.find(({ id }) => String(id) === body.id);
      if (!found) return refuse(1, "ไม่พบที่อยู่นี้");
      makeDefault(shopper, found);
      return ok();
    }),

    "POST /api/receiver/delete": remove,
    "GET /api/receiver/delete": remove,
  };
};
