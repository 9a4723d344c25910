/** Names an order of the campaign. */
export interface OrderParams {
  /** The order's own number, as the server sent it. */
  id?: number | string;
}
