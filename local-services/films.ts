import type { Accounts } from "./accounts";
import type { Clock } from "./clock";
import { filmNames, seriesTitles, type FilmName, type SeriesTitle } from "./films/titles";
import type { Member } from "./members";

export interface Series extends SeriesTitle {
  id: string;
  views: number;
}

/** What a member has published, or taken over from somebody else. */
export interface Short {
  id: string;
  creator: Member;
  title: string;
  description: string;
  film: FilmName;
  /** A file of the member's own, where it is none of the films here. */
  url?: string;
  coverUrl?: string;
  isPrivate: boolean;
  mayForward: boolean;
  maySave: boolean;
  /** The short or series that it was taken from. */
  forwarded?: string;
  /** Its film has been lost. */
  isLost?: boolean;
  /** Its file takes a while to fetch. */
  isHeavy?: boolean;
  views: number;
}

export type Title = Series | Short;

export const isSeries = (title: Title): title is Series => "episodes" in title;

export interface Purchase {
  id: number;
  series: Series;
  source: "VELKO" | "COUPON";
  coins: number;
  at: number;
}

export interface Watched {
  id: string;
  episode: number;
  position: number;
  at: number;
}

const SERIES: Series[] = seriesTitles.map((title, place) => ({
  ...title,
  id: String(2 * place + 2),
  views: 48_210 - place * 3107,
}));

/** Every series and every short, and what each member has bought and watched of them. */
export class Films {
  readonly series = SERIES.map((series) => ({ ...series }));
  readonly shorts: Short[] = [];
  /** How often each title was passed on. */
  readonly shares = new Map<string, number>();
  /** Films that members have sent, by their addresses. */
  readonly uploads = new Map<string, Member>();
  private readonly purchases = new Map<number, Purchase[]>();
  private readonly watched = new Map<number, Watched[]>();
  private readonly memberships = new Map<number, number>();
  private count = 0;
  private published = 0;

  constructor(
    private readonly clock: Clock,
    private readonly accounts: Accounts,
  ) {}

  publish(short: Omit<Short, "id" | "views"> & { views?: number }): Short {
    // Odd numbers: the even ones are series.
    const published = { views: 0, ...short, id: String(2 * this.published++ + 1) };
    this.shorts.push(published);
    return published;
  }

  /** What this member, or a guest, may see of a number. */
  find(id: unknown, member?: Member): Title | undefined {
    const title = [...this.series, ...this.shorts].find((each) => each.id === String(id));
    const hidden = title && !isSeries(title) && title.isPrivate && title.creator !== member;
    return hidden ? undefined : title;
  }

  findSeries(id: unknown): Series | undefined {
    return this.series.find((each) => each.id === String(id));
  }

  /** Series and shorts in turn; after the last one it begins again. */
  feedOf(member?: Member): Title[] {
    const shorts = this.shorts.filter(
      (each) => !each.isLost && (!each.isPrivate || each.creator === member),
    );
    const turns = Math.max(this.series.length, shorts.length);
    return Array.from({ length: turns }, (_, turn) => [this.series[turn], shorts[turn]])
      .flat()
      .filter((title) => title !== undefined);
  }

  purchasesOf(member: Member): Purchase[] {
    return this.purchases.get(member.id) ?? [];
  }

  hasBought(series: Series, member?: Member): boolean {
    return !!member && this.purchasesOf(member).some((each) => each.series.id === series.id);
  }

  /** Until when the member may watch everything. */
  membershipOf(member?: Member): number | undefined {
    const until = member && this.memberships.get(member.id);
    return until && until > this.clock.now() ? until : undefined;
  }

  extendMembership(member: Member, days: number): void {
    const from = this.membershipOf(member) ?? this.clock.now();
    this.memberships.set(member.id, from + days * 86_400_000);
  }

  openEpisodes(series: Series, member?: Member): number {
    const all = !series.price || this.hasBought(series, member) || this.membershipOf(member);
    return all ? series.episodes : series.open;
  }

  priceOf = ({ price, reduced }: Series) => reduced ?? price;

  /** Says false when there are too few coins. */
  buy(series: Series, member: Member, at?: number): boolean {
    const coins = this.priceOf(series);
    const reason = `ปลดล็อกซีรีส์ ${series.th}`;
    const move = { amount: -coins, kind: "SERIES", reason, about: series.id, at };
    if (!this.accounts.of(member).coins.book(move)) return false;
    this.enter(series, member, "VELKO", coins, at);
    return true;
  }

  /** Says false when no coupon is valid now. */
  exchange(series: Series, member: Member): boolean {
    const { coupons } = this.accounts.of(member);
    const [coupon] = coupons.of("SERIES", "UNUSED");
    if (!coupon || !coupons.use(coupon, series.id)) return false;
    this.enter(series, member, "COUPON", 0);
    return true;
  }

  enter(series: Series, member: Member, source: Purchase["source"], coins: number, at?: number) {
    const purchase = { id: ++this.count, series, source, coins, at: at ?? this.clock.now() };
    const all = [purchase, ...this.purchasesOf(member)].sort((one, other) => other.at - one.at);
    this.purchases.set(member.id, all);
  }

  /** Newest first, each title once. */
  historyOf(member: Member): Watched[] {
    return this.watched.get(member.id) ?? [];
  }

  watch(member: Member, id: string, episode: number, position = 0, at = this.clock.now()): void {
    const others = this.historyOf(member).filter((each) => each.id !== id);
    const all = [{ id, episode, position, at }, ...others];
    this.watched.set(
      member.id,
      all.sort((one, other) => other.at - one.at),
    );
  }

  /** Episodes take turns with the films there are; each has an address of its own. */
  filmOf(title: Title, episode: number, shopUrl: string): string {
    if (!isSeries(title))
      return title.url ?? `${shopUrl}/films/${title.film}.mp4?short=${title.id}`;
    const name = filmNames[(Number(title.id) / 2 + episode - 2) % filmNames.length];
    return `${shopUrl}/films/${name}.mp4?series=${title.id}&episode=${episode}`;
  }

  coverOf(title: Title, shopUrl: string): string {
    if (!isSeries(title)) return title.coverUrl ?? `${shopUrl}/films/${title.film}.jpg`;
    return title.cover.startsWith("drama-")
      ? `${shopUrl}/pictures/${title.cover}.png`
      : `${shopUrl}/films/${title.cover}.jpg`;
  }
}
