import type { Area } from "../../handlers";
import { cart } from "./cart";
import { checkout } from "./checkout";
import { placedOrders } from "./placedOrders";
import { receivers } from "./receivers";
import { seeds } from "./seeds";

/** From the cart to the proof that an order is paid. */
export const orders: Area[] = [cart, checkout, placedOrders, receivers, seeds];
