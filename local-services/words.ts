import type { Member, Members } from "./members";

export interface Said {
  /** Whose mobile number was said; else who was last heard of. */
  member: Member;
  /** What else was said, blank by blank. */
  rest: string[];
}

type Run = (said: Said) => unknown;

interface Word {
  does: string;
  run?: Run;
}

/** Something that takes people or time, with the words that end it. */
interface Wait {
  member: Member;
  ways: Record<string, Run>;
  timer?: NodeJS.Timeout;
}

/** What people elsewhere do, at a word: the courier, the reviewers, a friend. */
export class Words {
  /** The member who sent the last request. */
  lastSeen?: Member;
  private readonly words = new Map<string, Word>();
  /** After so many milliseconds things happen by themselves; never, where it is missing. */
  patience?: number;
  private waits: Wait[] = [];

  constructor(private readonly members: Members) {}

  /** A word that always does something, or, without `run`, one that ends what `later` has begun. */
  add(word: string, does: string, run?: Run): void {
    const known = this.words.get(word);
    if (known && (known.run || run)) throw new Error(`Two areas use the word "${word}".`);
    this.words.set(word, { does: known ? `${known.does}; ${does}` : does, run });
  }

  /**
   * Something that is decided later, in one of the ways that its words name. The first way happens by
   * itself after a while under `npm start`; what a seed leaves undecided waits for its word.
   */
  later(member: Member, ways: Record<string, Run>): void {
    for (const word of Object.keys(ways)) {
      if (!this.words.has(word)) throw new Error(`Nobody has added the word "${word}".`);
    }
    const wait: Wait = { member, ways };
    this.waits.push(wait);
    const [first] = Object.values(ways);
    if (this.patience === undefined || !first) return;
    wait.timer = setTimeout(() => {
      this.end(wait, first, []).catch((error: unknown) => console.error(error));
    }, this.patience);
  }

  private async end(wait: Wait, way: Run, rest: string[]): Promise<unknown> {
    clearTimeout(wait.timer);
    this.waits = this.waits.filter((each) => each !== wait);
    return way({ member: wait.member, rest });
  }

  /** Makes happen what a line names, such as "ship" or "ship 0811111111"; tells what it was. */
  async say(line: string): Promise<string> {
    const [name = "", ...rest] = line.trim().split(/\s+/);
    const word = this.words.get(name);
    if (!word) throw new Error(`Nobody knows the word "${name}". Try "help".`);
    const named = this.members.byMobile(rest[0]);
    if (named) rest.shift();
    let answer: unknown;
    if (word.run) {
      const member = named ?? this.lastSeen ?? this.members.byId(100001)!;
      answer = await word.run({ member, rest });
    } else {
      const wait = this.waits.findLast(
        ({ member, ways }) => Object.hasOwn(ways, name) && (!named || member === named),
      );
      if (!wait) throw new Error(`Nothing waits for "${name}" now.`);
      answer = await this.end(wait, wait.ways[name]!, rest);
    }
    return typeof answer === "string" ? answer : word.does;
  }

  /** One line for each word. */
  help(): string {
    const width = Math.max(...[...this.words.keys()].map(({ length }) => length));
    return [...this.words]
      .sort(([one], [other]) => one.localeCompare(other))
      .map(([word, { does }]) => `  ${word.padEnd(width)}  ${does}`)
      .join("\n");
  }

  close(): void {
    for (const { timer } of this.waits) clearTimeout(timer);
    this.waits = [];
  }
}
