import { randomUUID } from "node:crypto";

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
}

type Given = Pick<Member, "mobile" | "password"> & Partial<Member>;

/** Everybody who has an account; the first three are there from the start. */
export class Members {
  private readonly all: Member[] = [];
  private readonly tokens = new Map<string, Member>();

  constructor() {
    this.add({ mobile: "0811111111", password: "lumora1", nickName: "มะลิ ใจดี" });
    this.add({
      mobile: "0822222222",
      password: "lumora2",
      nickName: "สมชาย รุ่งเรือง",
      showWithdraw: true,
      showChatService: true,
    });
    this.add({
      mobile: "0833333333",
      password: "lumora3",
      nickName: "พลอย แสงทอง",
      showWithdraw: true,
      showWebSeries: true,
      showChatService: true,
    });
  }

  add(given: Given): Member {
    const id = 100001 + this.all.length;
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
      ...given,
    };
    this.all.push(member);
    return member;
  }

  byMobile(mobile: unknown): Member | undefined {
    return this.all.find((member) => member.mobile === mobile);
  }

  byId(id: unknown): Member | undefined {
    return this.all.find((member) => String(member.id) === String(id));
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
