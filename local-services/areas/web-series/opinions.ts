/*
 * Keeps in memory who likes and favours which title, the comments on each episode, and the
 * messages that tell members of them. Handlers and seeds work on one shared instance. Writing a
 * comment places it in a thread, sorts it in by time and leaves an unread message for at most one
 * member. Deleting takes out just the one comment; its answers stay stored and are hidden when
 * comments are looked up.
 */
import type { Member } from "../../members";
import type { World } from "../../world";

export interface Author {
  /** "0" for people who are no members here. */
  id: string;
  name: string;
  avatar: string;
}

export interface Comment {
  id: string;
  /** "0", or the comment that the thread began with. */
  pid: string;
  /** What it answers, and whose that was. */
  answers?: Comment;
  titleId: string;
  episode: number;
  author: Author;
  content: string;
  at: number;
}

interface Message {
  comment: Comment;
  read: boolean;
}

/** Likes, favourites and comments of everybody. */
export class Opinions {
  /** Newest first. */
  comments: Comment[] = [];
  private readonly likes = new Map<string, Set<number>>();
  /**
   * Title ids by member id, each title at most once, which lets the fans of a title be counted as
   * the lists that contain it.
   */
  private readonly favourites = new Map<number, string[]>();
  private readonly messages = new Map<number, Message[]>();
  private count = 1000;

  constructor(private readonly world: World) {}

  /**
   * Hands out the stored set itself, kept even while empty, because callers like and unlike by
   * changing it directly.
   */
  likesOf(titleId: string): Set<number> {
    const known = this.likes.get(titleId) ?? new Set();
    this.likes.set(titleId, known);
    return known;
  }

  /** Newest first. */
  favouritesOf({ id }: Member): string[] {
    return this.favourites.get(id) ?? [];
  }

  /**
   * Keeping a title again moves it to the front instead of adding it twice.
   */
  keep(member: Member, titleId: string): void {
    const others = this.favouritesOf(member).filter((each) => each !== titleId);
    this.favourites.set(member.id, [titleId, ...others]);
  }

  drop(member: Member, titleIds: string[]): void {
    const left = this.favouritesOf(member).filter((each) => !titleIds.includes(each));
    this.favourites.set(member.id, left);
  }

  fansOf(titleId: string): number {
    return [...this.favourites.values()].filter((ids) => ids.includes(titleId)).length;
  }

  authorOf({ id, nickName, avatar }: Member): Author {
    return { id: String(id), name: nickName, avatar };
  }

  commentsOn(titleId: string, episode: number): Comment[] {
    return this.comments.filter(
      (each) => each.titleId === titleId && each.episode === episode && this.isThere(each),
    );
  }

  /**
   * Ids are compared as strings, so a request may send a number or a string.
   */
  find(id: unknown): Comment | undefined {
    return this.comments.find((each) => each.id === String(id) && this.isThere(each));
  }

  /** Answers go with the comment that their thread began with. */
  private isThere({ pid }: Comment): boolean {
    return pid === "0" || this.comments.some((each) => each.id === pid);
  }

  /** Whoever is answered hears of it; so does the creator of a short that is talked about. */
  write(comment: Omit<Comment, "id" | "pid" | "at"> & { at?: number }): Comment {
    const { answers } = comment;
    // Threads are one level deep. If 1001 began the thread and 1002 answers it, an answer to 1002
    // also gets pid "1001", while its answers field still points to 1002.
    const pid = !answers ? "0" : answers.pid === "0" ? answers.id : answers.pid;
    const at = comment.at ?? this.world.clock.now();
    const written = { ...comment, at, pid, id: String(++this.count) };
    // Sorting is needed because a caller may pass a time in the past. With equal times the comment
    // written later comes first.
    this.comments = [written, ...this.comments].sort((one, other) => other.at - one.at);
    const title = this.world.films.find(comment.titleId);
    const creator = title && "creator" in title ? String(title.creator.id) : undefined;
    // One person at most is told: the author of the answered comment, or, if nothing is answered,
    // the creator of the short. Nobody is told of their own comment.
    for (const id of new Set([answers?.author.id ?? creator])) {
      const member = id && id !== comment.author.id ? this.world.members.byId(id) : undefined;
      if (member) this.tell(member, { comment: written, read: false });
    }
    return written;
  }

  private tell(member: Member, message: Message): void {
    const all = [message, ...this.messagesOf(member)];
    this.messages.set(
      member.id,
      all.sort((one, other) => other.comment.at - one.comment.at),
    );
  }

  /** Newest first; the comment itself may be gone. */
  messagesOf({ id }: Member): Message[] {
    return this.messages.get(id) ?? [];
  }

  delete(comment: Comment): void {
    // Compares objects, not ids, so it needs the stored comment, such as find returns.
    this.comments = this.comments.filter((each) => each !== comment);
  }
}
