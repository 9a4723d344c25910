/*
 * Joins the server's address to fixed paths, giving the request actions their `url`. The strings
 * are built once, when the module loads, so a later change of address would not reach them. A
 * constant holds an address and nothing else: whether it is asked by GET or POST, and with which
 * payload, is decided where an action passes it to `createAction`. The paths begin with "/", so
 * `SERVER_URL` must not end in one, or the result would have "//" after the host.
 */
import { SERVER_URL } from "../constants";

/**
 * The shop server's endpoints for request actions. Names and paths are the server's own, odd
 * spellings included. A path that ends in "/" is completed by the action with one `pathValue`.
 */
export const host = SERVER_URL;

// Home and catalogue
export const API_HOME_adPosition = `${host}/api/public/adPosition`;
export const API_HOME_productSets = `${host}/api/public/productSets`;
export const API_HOME_navigations = `${host}/api/public/navigations`;
/**
 * The store's tests line up replies for exactly "GET /api/public/categorys", so a change of this
 * path has to be made there too.
 */
export const API_CATES = `${host}/api/public/categorys`;
/**
 * A prefix, not a whole address: for category 5 the request goes to
 * `/api/public/product/category/5`.
 */
export const API_CATEGORY = `${host}/api/public/product/category/`;
export const API_PRODUCT_SEARCH = `${host}/api/public/product/search`;
export const API_ITEM = `${host}/api/public/product/detail/`;
/**
 * Begins with the whole of `API_ITEM`. For product 7 the two give `detail/instalment/7` and
 * `detail/7`, so code that matches addresses by their beginning would take this one for the other.
 */
export const API_AGING = `${host}/api/public/product/detail/instalment/`;
/**
 * The same address as `API_ITEM`, but written out again: an edit to one does not move the other.
 */
export const API_PURCHASEITEM = `${host}/api/public/product/detail/`;
export const API_SAVEPRODUCT = `${host}/api/consultation/product/`;
export const API_ADDSAVE = `${host}/api/consultation/save`;
/**
 * The list of favourites and their removal are further down, as `API_COLLECT` and
 * `API_DELET_COLLECT`.
 */
export const API_FAVORITE = `${host}/api/personal/addMyFavorite`;

// Cart, checkout, orders, reviews, addresses, favourites and product questions
export const API_CART = `${host}/api/cart/get_current`;
export const API_CART_UPDATE = `${host}/api/cart/modify`;
export const API_CART_CLEAR = `${host}/api/cart/clear`;
/**
 * Differs from `API_CART_CLEAR` in its last part alone; mixing them up would still compile, as
 * both are plain strings.
 */
export const API_CART_REMOVE = `${host}/api/cart/removes`;
export const API_ADD = `${host}/api/cart/add`;
export const API_ORDER = `${host}/api/order/ordersList`;
export const API_ORDER_CHECK = `${host}/api/order/checkout`;
export const API_ORDER_COUPON = `${host}/api/order/check_coupon`;
/**
 * The action type `ORDER_COUPONPRICE` has the text "API_ORDER_COUPONPRICE" as its value, which is
 * this constant's name and not its address. The two cannot stand in for each other.
 */
export const API_ORDER_COUPONPRICE = `${host}/api/order/calculateCouponPrice`;
export const API_ORDER_CALCULATE = `${host}/api/order/calculate`;
export const API_ORDER_CREATE = `${host}/api/order/create`;
export const API_ORDER_PAYMENT = `${host}/api/order/payment`;
/**
 * Three endpoints end in `point_amount`: this one for orders, one under `withdrawalBill` and one
 * under `bill`. The part before it tells them apart.
 */
export const API_ORDER_INTEGRAL_DEDUCTION = `${host}/api/order/point_amount`;
/**
 * `API_ORDER_PAYMENT` is the beginning of this address, so tell the two apart by the full path.
 */
export const API_ORDER_AUTH = `${host}/api/order/paymentAuth`;
export const API_PUBLIC_UPLOAD = `${host}/api/file/upload`;
export const API_ORDER_CANCEL = `${host}/api/order/cancel`;
export const API_OVER_VIEW = `${host}/api/order/view`;
export const API_OVER_RECEIVE = `${host}/api/order/receive`;
/**
 * Under `/api/comment/`, while `API_ORDER_COMMENT`, which saves, is under `/api/order/`.
 */
export const API_COMMENT_TOCOMMENT = `${host}/api/comment/toComment`;
export const API_ORDER_COMMENT = `${host}/api/order/saveComment`;
export const API_ADD_RECEIVER = `${host}/api/receiver/save`;
/**
 * Lies under `/api/public/`, unlike the other address endpoints, which are under `/api/receiver/`.
 */
export const API_ADD_GETAREA = `${host}/api/public/getArea`;
export const API_RECEIVER_LIST = `${host}/api/receiver/list`;
export const API_RECEIVER_UPDATE = `${host}/api/receiver/updateDefault`;
export const API_RECEIVER_DELETE = `${host}/api/receiver/delete`;
export const API_COLLECT = `${host}/api/personal/myCollection`;
export const API_DELET_COLLECT = `${host}/api/personal/deleteMyFavorite`;
export const API_ADVISORY_LIST = `${host}/api/consultation/list`;
export const API_ADVISORY_DELETE = `${host}/api/consultation/delete`;

// Account, login, passwords, site messages and help
export const API_USERINFO = `${host}/api/public/personal`;
export const API_LOGIN_TYPES = `${host}/api/public/getCaptchaTypes`;
export const API_LOGIN_MEMBERLOGIN = `${host}/api/member/login`;
export const API_USER_LOGOUT = `${host}/api/member/logout`;
export const API_CHECKREGISTERSTATUS = `${host}/api/public/checkRegisterStatus`;
/**
 * One word away from `API_LOGIN_CODE`, whose path is `sendRegisterCode`; they are two endpoints.
 */
export const API_SENDNEWREGISTERCODE = `${host}/api/public/sendNewRegisterCode`;
export const API_LOGIN_SUBMIT = `${host}/api/public/submit`;
export const API_MODIFY_PASSWORD = `${host}/api/member/updatePassword`;
export const API_MESSAGE_LIST = `${host}/api/message/messageGroupList`;
export const API_MESSAGE_VIEW = `${host}/api/message/messageView`;
export const API_MESSAGE_DELETE = `${host}/api/message/delete`;
export const API_MEMBER_UP = `${host}/api/member/upCreditApply`;

// Campaign coupons, free-repayment coupons and the lucky draw
export const API_COUPON_CAMPAIN = `${host}/api/public/campainCoupon/campain`;
export const API_COUPON_RECEIVE = `${host}/api/campainCoupon/receive`;
/**
 * Sent by `dispatchCouponDeduction` with a bill and a coupon, though the path is under
 * `/api/member/` and not with the draw bills.
 */
export const API_MEMBER_FREE_COUPON_DEDUCTION = `${host}/api/member/free_coupon/deduction`;

// Credit index and member cards
export const API_LUMORAINDEX = `${host}/api/public/LumoraIndex`;
/**
 * A draw endpoint by its path; `dispatchGetShow` asks it and leaves the reply's code to the
 * screen.
 */
export const API_GETSHOW = `${host}/api/withdrawal/getShow`;
export const API_CARD_CARDLIST = `${host}/api/card/cardList`;
export const API_CARD_PUYCARDPAGEINFO = `${host}/api/card/puyCardPageInfo`;
export const API_CARD_ADDAPPLY = `${host}/api/card/addCardApply`;
export const API_CARD_RECORD = `${host}/api/card/cardListRecord`;
/**
 * The path is under `withdrawalCard`, not `card` as in the lines above, and the next constant
 * shares that part.
 */
export const API_WITHDRAW_CARD_RECEIVE_STATUS = `${host}/api/withdrawalCard/receive`;
export const API_WITHDRAW_CARD_RECEIVE_POST = `${host}/api/withdrawalCard/pickup`;

// Cash draws and withdrawal bank cards
export const API_WITHDRAWAL_USERINFO = `${host}/api/withdrawal/getUserInfo`;
export const API_WITHDRAWAL_INDEXPAGE = `${host}/api/withdrawal/getWithdrawalIndexPage`;
export const API_WITHDRAWAL_PAGE = `${host}/api/withdrawal/getWithdrawalPage`;
export const API_WITHDRAWAL_SENDMESSAGE = `${host}/api/withdrawal/sendMessage`;
/**
 * Not a read, whatever "get" suggests: `dispatchgetGetwithdrawal` sends it by POST, and the reply
 * names a new draw. Do not repeat it as one would repeat a GET.
 */
export const API_WITHDRAWAL_GETWITHDRAWAL = `${host}/api/withdrawal/getWithdrawal`;
export const API_WITHDRAWAL_WITHDRAWALLEVEL = `${host}/api/withdrawal/withdrawalLevelPrivilege`;
export const API_APPLY_LIST = `${host}/api/withdrawal/getWithdrawalDetails`;
export const API_WITHDRAW_LAST = `${host}/api/withdrawal/lastWithdrawDetail`;
/**
 * The ending `_versionUpdate` belongs to the path and is no parameter.
 */
export const API_WITHBANK_LIST = `${host}/api/withdrawal/withdrawBankCardList_versionUpdate`;
export const API_WITHBANK_NAME = `${host}/api/withdrawal/getMemberPersonName`;
export const API_WITHBANK_ADD = `${host}/api/withdrawal/createWithdrawBankCard`;
/**
 * Reads one card by its id, by GET. The next path is this one without "Page" and saves the card by
 * POST, so swapping them would turn a read into a write.
 */
export const API_WITHBANK_CARD = `${host}/api/withdrawal/updateWithdrawBankCardPage`;
export const API_WITHBANK_EDIT = `${host}/api/withdrawal/updateWithdrawBankCard`;
export const API_WITHBANK_DELETE = `${host}/api/withdrawal/deleteWithdrawBankCard`;

// Draw bills and their repayment
export const API_NOREPAYMENT_LIST = `${host}/api/withdrawalBill/confirmRepayment`;
export const API_WITHDARW_TOREPAYMENT = `${host}/api/withdrawalBill/toPayment`;
/**
 * The step that hands in proof of payment, by POST; `toPayment` and `point_amount` beside it are
 * asked by GET with the same `withdrawalBillIds`.
 */
export const API_WITHDARW_UPLOADREPAYMENT = `${host}/api/withdrawalBill/submitCertificate`;
export const API_WITHDRAWAL_INTEGRAL_DEDUCTION = `${host}/api/withdrawalBill/point_amount`;
export const API_WITHHISTORY_LIST = `${host}/api/withdrawalBill/toHaverepayment`;
export const API_WITHHISTORY_DETAIL = `${host}/api/withdrawalBill/details`;

// Monthly instalment bills of shop orders
export const API_BILL_INDEX = `${host}/api/bill/index`;
export const API_BILL_VIEW = `${host}/api/bill/billView`;
/**
 * The one path of this group that ends in "/", so the value goes into the path and not into the
 * query.
 */
export const API_BILL_ORDERDETAIL = `${host}/api/bill/orderdetail/`;
export const API_BILL_PENALTY = `${host}/api/bill/penalty`;
/**
 * `bill` here is for shop orders and `withdrawalBill` for cash draws. Their bill numbers are sent
 * to different endpoints, so keep the two families apart.
 */
export const API_BILL_INTEGRAL_DEDUCTION = `${host}/api/bill/point_amount`;
export const API_BILL_PAYMENTAUTH = `${host}/api/bill/paymentAuth`;
export const API_BILL_BILLSHISTORY = `${host}/api/bill/billsHistory`;
export const API_BILL_REPAYMENTSHISTORY = `${host}/api/bill/repaymentsHistory`;

// Invitation cash and rewards
export const API_CASHCOLLECTIONINFO = `${host}/api/member/cashcollectionInfo`;
/**
 * Under `/api/member/`, apart from the cash draws under `/api/withdrawal/`.
 */
export const API_CASHCOLLECTIONWITHDRAWAL = `${host}/api/member/cashCollectionWithdrawal`;
export const API_CASHCOLLECTIONHISTORY = `${host}/api/member/cashCollectionHistory`;
export const API_FINDALLBYMEMBERIDMONTHINFO = `${host}/api/member/findAllByMemberIdMonthInfo`;

// Coin points
export const API_USERPOINTS_INDEX = `${host}/api/member/point/index`;
export const API_USERPOINTS_LOGS = `${host}/api/member/point/logs`;
export const API_USERPOINTS_TRANSFER = `${host}/api/member/point/transfer`;

// No request action of this edition asks these
export const API_HOME = `${host}/xhr/index/index.json`;
export const API_HOME_SEARCH_COUNT = `${host}/xhr/search/displayBar.json`;
export const API_HOME_PIN = `${host}/pin/min/item/recommend.json`;
export const API_HOME_RECOMMEND = `${host}/xhr/rcmd/index.json`;
export const API_HAS_COUPON = `${host}/api/public/getSigninReward`;
export const API_HAS_USER = `${host}/api/public/getCurrentUser`;
export const API_HOME_INDEXPOPUP = `${host}/api/public/indexPopup`;
export const API_HOME_REMAND = `${host}/api/public/remand`;
export const API_CATE = `${host}/xhr/list/category.json`;
export const API_CATE_SUB = `${host}/xhr/list/subCate.json`;
export const API_CATE_SUB_LIST = `${host}/xhr/list/l2Items2.json`;
export const API_TAGLIST_LIST = `${host}/api/public/product/taglist`;
export const API_USER = `${host}/xhr/user/getDetail.json`;
export const API_USER_LOGIN = `${host}/xhr/u/mailLogin.json`;
export const API_CHECK_LOGIN = `${host}/xhr/u/checkLogin.json`;
export const API_LOGIN_CODE = `${host}/api/public/sendRegisterCode`;
export const API_SHARE_REGISTER = `${host}/api/member/submitShareRegister`;
export const API_FORGET_GETCODE = `${host}/api/public/captcha/sendForgetPasswordCode`;
export const API_FORGET_VALIDCODE = `${host}/api/public/captcha/validCode`;
export const API_FORGET_PASSWORD = `${host}/api/public/member/forgotPassword`;
/**
 * Ends in "/", so something must be appended before it is a full address.
 */
export const API_HELPCEBTER = `${host}/api/public/helpCenter/`;
export const API_SININ_INFO = `${host}/api/memberSignin/getSignDays`;
export const API_SININ_SEND = `${host}/api/memberSignin/toSign`;
export const API_MEMBER_SCORE = `${host}/api/member/getmemberScore`;
export const API_MEMBER_USERNEXTLEVELINFO = `${host}/api/member/userNextLevelInfo`;
export const API_ENTERN_ACTIVE = `${host}/api/member/shareActive`;
export const API_COUPON_LIST = `${host}/api/member/coupons`;
export const API_MEMBER_FREE_COUPON_RECEIVE_GET = `${host}/api/member/free_coupon/receive`;
/**
 * The same address as the constant above. The method is not part of the string: an action that
 * uses this one must set `method: "POST"` itself, since `createAction` falls back to GET.
 */
export const API_MEMBER_FREE_COUPON_RECEIVE_POST = `${host}/api/member/free_coupon/receive`;
export const API_WINNINGLIST = `${host}/api/public/luckyDraw/winningList`;
export const API_GETLUCKYDRAW = `${host}/api/public/luckyDraw/getLuckyDraw`;
export const API_LUCKDRAWMEMBER = `${host}/api/public/luckyDraw/luckyDrawMember`;
export const API_LUCKYDRAWPRIZELIST = `${host}/api/public/luckyDraw/luckyDrawPrizeList`;
export const API_ACTIVEWITHDRAWAL = `${host}/api/member/getMemberActiveWithdrawal`;
export const API_GOWITHDRAWAL = `${host}/api/member/goWithdrawal`;
export const API_MEMBER_RECEIVE = `${host}/api/member/receive`;
export const API_MEMBER_EXCHANGE_POINTS = `${host}/api/member/exchange`;
