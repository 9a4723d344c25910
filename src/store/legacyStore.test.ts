/*
 * Runs `createAction` and the slices through the real `legacyStore`, with replies lined up by
 * `answerNext` before the request is sent. The store is shared by the tests and not reset between
 * them, so what one test stores is still there for the next.
 */
import { answerNext } from "../../test/world";
import { API_CATES } from "./apiPaths";
import { createAction } from "./createAction";
import { legacyStore } from "./legacyStore";
import { CART_LIST } from "./slices/cart";
import { CATE_MENUS } from "./slices/cate";
import { HOME_PIN, HOME_RECOMMEND } from "./slices/home";
import { ORDER_COUPONPRICE, ORDER_LIST } from "./slices/order";
import { USER_INFO } from "./slices/user";

/**
 * A function, since reducers return new objects: a state read once would not show later changes.
 */
const state = () => legacyStore.getState();
const dispatch = (type: string, payload?: unknown) => legacyStore.dispatch({ type, payload });

test("a reply is in the store before the screen that asked goes on", async () => {
  const payload = [{ id: "1", name: "มือถือ", img: "a.png" }];
  await answerNext({ request: "GET /api/public/categorys", reply: { code: 0, payload } });
  const reply = await legacyStore.dispatch(createAction({ url: API_CATES, type: CATE_MENUS }));
  expect(reply).toEqual({ code: 0, payload });
  expect(state().cate).toMatchObject({ menu: [{ id: "1", name: "มือถือ" }], category: payload });
});

test("`cb` shapes what is stored, not what the screen gets; a lost request stores nothing", async () => {
  // The address and the action type are independent, so a catalogue request can fill the user
  // slice here.
  const ask = (cb?: () => unknown) =>
    legacyStore.dispatch(createAction({ url: API_CATES, type: USER_INFO, cb }));
  await answerNext({ request: "GET /api/public/categorys", reply: { code: 0, payload: 1 } });
  expect(await ask(() => ({ own: true }))).toEqual({ code: 0, payload: 1 });
  expect(state().user.userInfo).toEqual({ own: true });

  await answerNext({ request: "GET /api/public/categorys", status: 500, reply: { code: 9 } });
  // The request rejects before `createAction` reaches its `dispatch`, which is why the earlier
  // value is still there below.
  await expect(ask()).rejects.toThrow("คำร้องผิดปกติ");
  expect(state().user.userInfo).toEqual({ own: true });
});

test("slices keep what they are made for, and survive refused replies", () => {
  const refused = { code: -2, message: "login" };
  [CATE_MENUS, CART_LIST, ORDER_LIST, USER_INFO].forEach((type) => dispatch(type, refused));
  // A missing payload becomes `{}` in `createSlice`, so the handler still gets an object.
  dispatch(CART_LIST, undefined);
  expect(state().cart).toEqual({ cartInfo: {}, cartList: null });
  expect(state().order.orderList).toEqual([]);
  expect(state().cate.menu).toEqual([]);
  expect(state().user.userInfo).toEqual(refused);

  dispatch(HOME_PIN, [1, 2, 3, 4, 5, 6, 7]);
  // Seven entries are cut into rows of three, the last row holding what is left: 3 + 3 + 1.
  expect(state().home.pin).toEqual([[1, 2, 3], [4, 5, 6], [7]]);
  dispatch(HOME_RECOMMEND, { rcmdItemList: [1] });
  dispatch(HOME_RECOMMEND, { rcmdItemList: [2] });
  // The second reply is added to the first, not put in its place.
  expect(state().home.recommend).toEqual([1, 2]);

  expect(ORDER_COUPONPRICE).toBe("API_ORDER_COUPONPRICE");
  const before = state();
  // Every plain object inherits a `constructor`; `Object.hasOwn` keeps it from being taken for a
  // handler.
  dispatch("constructor", { payload: 1 });
  // `toBe` asks for the very same object, so an unknown type must not even cause a copy.
  expect(state()).toBe(before);
});
