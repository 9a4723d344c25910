import type { Accounts, MemberAccounts } from "./accounts";
import type { Member, Members, NewMember } from "./members";

type Tell = (accounts: MemberAccounts, member: Member) => void;

/** What the areas want their members to have from the start, whichever area comes first. */
export class Seeds {
  private readonly seeds: { mobile: string; shows: string; tell?: Tell }[] = [];
  private readonly forAll: Tell[] = [];

  constructor(
    private readonly members: Members,
    private readonly accounts: Accounts,
  ) {}

  /** Gives a member a past, and tells in a few words what it shows. A whole record adds a member. */
  add(who: string | NewMember, shows: string, tell?: Tell): void {
    if (typeof who !== "string") this.members.addSeeded(who);
    this.seeds.push({ mobile: typeof who === "string" ? who : who.mobile, shows, tell });
  }

  /** What everybody has, also those who register later. */
  everybody(tell: Tell): void {
    this.forAll.push(tell);
  }

  /** Once all areas have said what they want. */
  plant(): void {
    for (const { mobile } of this.seeds) {
      if (!this.members.byMobile(mobile)) throw new Error(`There is no member ${mobile}.`);
    }
    for (const member of this.members.everybody()) {
      const own = this.seeds.filter(({ mobile }) => mobile === member.mobile);
      this.plantFor(
        member,
        own.flatMap(({ tell }) => tell ?? []),
      );
    }
    this.members.onAdd = (member) => this.plantFor(member, []);
  }

  private plantFor(member: Member, own: Tell[]): void {
    this.accounts.furnish(member, () => {
      for (const tell of [...this.forAll, ...own]) tell(this.accounts.of(member), member);
    });
  }

  /** One line for each member who shows something. */
  overview(): string {
    return this.members
      .everybody()
      .map(({ mobile, password, nickName }) => {
        const shows = this.seeds.filter((seed) => seed.mobile === mobile).map((seed) => seed.shows);
        return `  ${mobile} / ${password}  ${nickName}: ${shows.join("; ") || "nothing yet"}`;
      })
      .join("\n");
  }
}
