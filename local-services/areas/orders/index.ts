import type { Area } from "../../handlers";
import { cart } from "./cart";
import { checkout } from "./checkout";
import { orderView } from "./orderView";
import { placedOrders } from "./placedOrders";
import { receivers } from "./receivers";
import { reviews } from "./reviews";
import { seeds } from "./seeds";

/** From the cart to the review of what has arrived. */
export const orders: Area[] = [cart, checkout, placedOrders, orderView, reviews, receivers, seeds];
