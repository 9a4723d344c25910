/** What each film shows; a member's short is a film, and so is an episode. */
export const filmNames = [
  "balcony",
  "rain",
  "office",
  "market",
  "moonless",
  "train",
  "hospital",
  "cooking",
  "sea",
  "palace",
  "dance",
  "cat",
] as const;

/**
 * The union follows the array, because `as const` keeps each entry as a literal. Without it this
 * would be plain `string`, and a misspelt film would pass the type check. A new film is added to
 * the array alone.
 */
export type FilmName = (typeof filmNames)[number];

/**
 * A series has no number of its own; its place in `seriesTitles` stands for it. The first is 2 and
 * the twelfth 24, so one put in between would renumber all that follow.
 */
export interface SeriesTitle {
  /**
   * Both languages are required, here and in the two texts about the series, so no title can be
   * added in only one of them.
   */
  th: string;
  zh: string;
  aboutTh: string;
  aboutZh: string;
  /** A picture of the shop, or a still of a film. */
  cover: string;
  /**
   * Holds values of `originalId`, not names. The type is plain `string`, so an id that no category
   * has would go unnoticed.
   */
  categories: string[];
  /**
   * Counts the open ones too: 95 episodes with 5 open leave 90 that are not open to everybody. In
   * the free series both numbers are the same, as 6 and 6.
   */
  episodes: number;
  /** So many episodes are open to everybody. */
  open: number;
  /** Coins for the whole series; 0 where it is free. */
  price: number;
  /** What it costs now, where that is less. */
  reduced?: number;
  /**
   * Left out where it does not apply, so a missing value has to count as false.
   */
  isNew?: boolean;
  /** A coupon opens it, too. */
  byCoupon?: boolean;
}

/**
 * The ids are strings and are repeated by hand in the three lists below. Whoever renumbers a
 * category has to change those as well.
 */
export const categories = [
  { originalId: "1", th: "ยอดนิยม", zh: "热门" },
  { originalId: "2", th: "ความรัก", zh: "爱情" },
  { originalId: "3", th: "ครอบครัว", zh: "家庭" },
  { originalId: "4", th: "สืบสวน", zh: "悬疑" },
];

/**
 * Each of the three lists begins with "1", so every series is also found under the first category.
 * Series of one kind share the same array: five of them hold this one, and a change made in place
 * through one would show in all five.
 */
const LOVE = ["1", "2"];
const FAMILY = ["1", "3"];
const MYSTERY = ["1", "4"];

/** In this order, as 2, 4, 6, …: odd numbers are members' shorts. */
export const seriesTitles: SeriesTitle[] = [
  {
    th: "รักข้างระเบียง",
    zh: "阳台之恋",
    aboutTh: "มะลิย้ายเข้าห้องใหม่ และพบว่าคนข้างระเบียงคือคนที่เธอพยายามลืมมาห้าปี",
    aboutZh: "茉莉搬进新家，才发现隔壁阳台上的人，正是她努力忘了五年的他。",
    cover: "drama-1",
    categories: LOVE,
    episodes: 12,
    open: 2,
    price: 9900,
    byCoupon: true,
  },
  {
    th: "คืนเดือนหาย",
    zh: "无月之夜",
    aboutTh: "ทุกคืนเดือนมืดจะมีคนหายไปหนึ่งคน คืนนี้ถึงตาของกฤต",
    aboutZh: "每逢无月之夜，就有一个人消失。今晚轮到了阿克。",
    cover: "drama-2",
    categories: MYSTERY,
    episodes: 95,
    open: 5,
    price: 9900,
    reduced: 7900,
    byCoupon: true,
  },
  {
    th: "ท่านประธานกับฉัน",
    zh: "总裁与我",
    aboutTh: "จดหมายลาออกของดาวถูกส่งผิดโต๊ะ และท่านประธานไม่ยอมเซ็น",
    aboutZh: "小岛的辞职信送错了桌子，而总裁偏偏不肯签字。",
    cover: "drama-3",
    categories: LOVE,
    episodes: 24,
    open: 3,
    price: 9900,
    isNew: true,
  },
  {
    th: "บ้านริมคลอง",
    zh: "河边人家",
    aboutTh: "สามพี่น้องกลับมาบ้านริมคลองเพื่อแบ่งมรดก แต่ยายมีเงื่อนไขเดียว",
    aboutZh: "三姐妹回到河边老宅分家产，外婆却只有一个条件。",
    cover: "drama-4",
    categories: FAMILY,
    episodes: 6,
    open: 6,
    price: 0,
  },
  {
    th: "ครัวยายพิน",
    zh: "外婆的厨房",
    aboutTh: "สูตรลับของยายพินหายไปหนึ่งหน้า หลานสาวต้องชิมให้รู้",
    aboutZh: "外婆的秘方少了一页，孙女只能靠舌头找回来。",
    cover: "drama-5",
    categories: FAMILY,
    episodes: 10,
    open: 10,
    price: 0,
    isNew: true,
  },
  {
    th: "สืบจากเงา",
    zh: "影子侦探",
    aboutTh: "นักสืบที่ไม่เคยมีใครเห็นหน้า รับคดีของคนที่ไม่มีเงา",
    aboutZh: "没人见过真面目的侦探，接下了一个没有影子的人的案子。",
    cover: "drama-6",
    categories: MYSTERY,
    episodes: 30,
    open: 4,
    price: 12_000,
  },
  {
    th: "นักบิดหัวใจพอง",
    zh: "心动骑手",
    aboutTh: "ไรเดอร์ส่งของผิดบ้านทุกวันศุกร์ จนเจ้าของบ้านเริ่มรอ",
    aboutZh: "外卖骑手每个周五都送错门，直到屋主开始等他。",
    cover: "drama-7",
    categories: LOVE,
    episodes: 18,
    open: 3,
    price: 9900,
    reduced: 4900,
  },
  {
    th: "แม่ค้าพันล้าน",
    zh: "亿万摊主",
    aboutTh: "แม่ค้าผลไม้ตลาดนัดถือหุ้นใหญ่ของห้างฝั่งตรงข้าม และไม่มีใครรู้",
    aboutZh: "夜市水果摊主竟是对面商场的大股东，却无人知晓。",
    cover: "drama-8",
    categories: FAMILY,
    episodes: 31,
    open: 3,
    price: 9900,
  },
  {
    th: "เรือกลับฝั่ง",
    zh: "归航",
    aboutTh: "เรือที่หายไปสิบปีกลับเข้าฝั่งในเย็นวันหนึ่ง",
    aboutZh: "失踪十年的船，在一个傍晚回到了岸边。",
    cover: "sea",
    categories: MYSTERY,
    episodes: 8,
    open: 1,
    price: 3900,
  },
  {
    th: "เจ้าสาววังเก่า",
    zh: "旧宫新娘",
    aboutTh: "ชุดเจ้าสาวในวังเก่าพอดีตัวเธออย่างน่าประหลาด",
    aboutZh: "旧宫里的嫁衣，竟与她的身形分毫不差。",
    cover: "palace",
    categories: LOVE,
    episodes: 20,
    open: 2,
    price: 9900,
    isNew: true,
    byCoupon: true,
  },
  {
    th: "ขบวนสุดท้าย",
    zh: "末班车",
    aboutTh: "คนแปลกหน้าสองคนนั่งที่นั่งเดียวกันบนรถไฟขบวนสุดท้าย",
    aboutZh: "两个陌生人，在末班车上坐了同一个座位。",
    cover: "train",
    categories: LOVE,
    episodes: 16,
    open: 2,
    price: 6900,
  },
  {
    th: "หมอข้างบ้าน",
    zh: "隔壁的医生",
    aboutTh: "คุณหมอข้างบ้านรักษาได้ทุกโรค ยกเว้นความเหงาของตัวเอง",
    aboutZh: "隔壁的医生什么病都能治，除了自己的孤单。",
    cover: "hospital",
    categories: FAMILY,
    episodes: 14,
    open: 2,
    price: 9900,
    byCoupon: true,
  },
];
