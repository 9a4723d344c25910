import type { ReceiverAddress } from "./receivers";

/** Where a parcel goes, as the address book and orders show it. */
export const houseFirst = ({ address, areaName }: ReceiverAddress) => [address, areaName].join("");

/** The same on the card of a checkout. */
export const areaFirst = ({ address, areaName }: ReceiverAddress) => [areaName, address].join(" ");
