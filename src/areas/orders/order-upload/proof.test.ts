/*
 * Checks when an order counts as proven paid: by a slip, or by ticked coins that cover the whole
 * sum; otherwise proofOf gives nothing.
 */
import { proofOf } from "./proof";

const slip = "https://files/slip.jpg";

test.each([
  [true, "", true, { photoPath: "", consumptionPoints: 1298 }],
  [true, "", false, undefined],
  [true, slip, false, { photoPath: slip, consumptionPoints: 0 }],
  [false, "", true, undefined],
  [false, slip, true, { photoPath: slip, consumptionPoints: 1298 }],
])("coins that pay all: %p, slip %p, coins ticked: %p", (full, address, ticked, proof) => {
  expect(proofOf({ full, nonAmountTotal: 1298 }, address, ticked)).toEqual(proof);
});
