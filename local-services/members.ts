import { randomUUID } from "node:crypto";

interface Attention {
  spreadRegisterAttention: string;
  spreadAttentionLinkText: string;
  /** A route of the app. */
  spreadAttentionLink: string;
}

/** What the user centre tells a member about the account. */
export interface MemberAccount {
  /** How far the identity verification is: "AUTH_ING", "AGAIN_AUTH", "REJECT" or "AUTH"; null before it. */
  authStatus: string | null;
  /** Has bought the right to pass the next verification at once. */
  passesDirectly: boolean;
  /** As on the application for credit: "STUDENT", "WHITE_COLLAR". */
  profession: string;
  /** More papers are wanted before there is more credit. */
  owesPapers: boolean;
  /** What the credit tab tells this member in particular, in Thai. */
  creditNotes?: Record<string, string | boolean>;
  /** What became of the last papers for a higher limit. */
  raise?: { state: "PROMOTE_ING" | "REJECT_PROMOTE" | "PROMOTE"; at: number; reason?: string };
  /** Banners on the front page that only this member sees: a picture of the shop, and a link path. */
  banners?: { picture: string; link: string }[];
  /** What this member reads where others are asked to invite friends. */
  attention?: Record<"th" | "zh", Attention>;
  spreadPeriodMember: boolean;
  /** Has registered since this program began. */
  isNewcomer: boolean;
  favourites: number;
  news: number;
  reviews: number;
  questions: number;
}

export interface Member {
  id: number;
  mobile: string;
  password: string;
  nickName: string;
  avatar: string;
  email: string;
  showWithdraw: boolean;
  showWebSeries: boolean;
  showChatService: boolean;
  nabriId: string;
  nabriPassword: string;
  account: MemberAccount;
  /** Unused for so long that its number may be registered anew. */
  dormant: boolean;
}

export type NewMember = Pick<Member, "mobile" | "password"> &
  Partial<Omit<Member, "account">> & { account?: Partial<MemberAccount> };

const newAccount: MemberAccount = {
  authStatus: null,
  passesDirectly: false,
  profession: "WHITE_COLLAR",
  owesPapers: false,
  spreadPeriodMember: false,
  isNewcomer: false,
  favourites: 0,
  news: 0,
  reviews: 0,
  questions: 0,
};

/** Everybody who has an account; the first four are there from the start. */
export class Members {
  /** Hears of those who register. */
  onAdd?: (member: Member) => void;
  private registered = 0;
  private readonly all: Member[] = [];
  private readonly tokens = new Map<string, Member>();

  constructor() {
    this.add({
      mobile: "0811111111",
      password: "lumora1",
      nickName: "มะลิ ใจดี",
      email: "mali@example.co.th",
    });
    this.add({
      mobile: "0822222222",
      password: "lumora2",
      nickName: "สมชาย รุ่งเรือง",
      email: "somchai@example.co.th",
      showWithdraw: true,
      showChatService: true,
      account: {
        authStatus: "AUTH",
        spreadPeriodMember: true,
      },
    });
    this.add({
      mobile: "0833333333",
      password: "lumora3",
      nickName: "พลอย แสงทอง",
      showWithdraw: true,
      showWebSeries: true,
      showChatService: true,
    });
    this.add({ mobile: "0844444444", password: "lumora4", nickName: "ปรีชา", dormant: true });
  }

  add(given: NewMember): Member {
    return this.enter(given, 100001 + this.registered++);
  }

  /** Somebody of an area's own, with the same id whichever area comes first. */
  addSeeded(given: NewMember): Member {
    if (this.byMobile(given.mobile)) throw new Error(`${given.mobile} is somebody else's number.`);
    return this.enter(given, Number(given.mobile));
  }

  private enter(given: NewMember, id: number): Member {
    const member: Member = {
      id,
      nickName: given.mobile,
      avatar: "",
      email: "",
      showWithdraw: false,
      showWebSeries: false,
      showChatService: false,
      nabriId: String(7000000000000000000n + BigInt(id)),
      nabriPassword: randomUUID(),
      dormant: false,
      ...given,
      account: { ...newAccount, ...given.account },
    };
    this.all.push(member);
    this.onAdd?.(member);
    return member;
  }

  everybody(): readonly Member[] {
    return this.all.filter(({ mobile }) => mobile);
  }

  /** The number is free again, and whoever was logged in with it is not any more. */
  remove(member: Member): void {
    member.mobile = "";
    this.endLogins(member);
  }

  endLogins(member: Member): void {
    for (const [token, owner] of this.tokens) if (owner === member) this.tokens.delete(token);
  }

  byMobile(mobile: unknown): Member | undefined {
    return mobile ? this.all.find((member) => member.mobile === mobile) : undefined;
  }

  byId(id: unknown): Member | undefined {
    return this.all.find((member) => String(member.id) === String(id));
  }

  byChatId(chatId: string): Member | undefined {
    return this.all.find((member) => member.nabriId === chatId);
  }

  byToken(token: string | undefined): Member | undefined {
    return token === undefined ? undefined : this.tokens.get(token);
  }

  /** A new token for somebody who has just proved who they are. */
  logIn(member: Member): string {
    const token = `Bearer ${randomUUID()}`;
    this.tokens.set(token, member);
    return token;
  }

  logOut(token: string | undefined): void {
    if (token !== undefined) this.tokens.delete(token);
  }
}
