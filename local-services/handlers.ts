import type { ServiceReply, ServiceRequest } from "./http";
import type { Member } from "./members";
import type { World } from "./world";

export interface HandlerRequest extends ServiceRequest {
  /** Who sent it, by the login token; nobody for a guest. */
  member?: Member;
}

export type MemberRequest = HandlerRequest & { member: Member };

type Answer = ServiceReply | Promise<ServiceReply>;
export type Handler = (request: HandlerRequest) => Answer;

/** Handlers by method and path; a path may end in `*`. */
export type Handlers = Record<string, Handler>;

/** What one area, or a part of it, answers in a world of its own. */
export type Area = (world: World) => Handlers;

export const ok = (payload?: unknown, headers?: Record<string, string>): ServiceReply => ({
  headers,
  body: { code: 0, message: "", payload },
});

export const refuse = (code: number, message: string, payload?: unknown): ServiceReply => ({
  body: { code, message, payload },
});

const notLoggedIn = () => refuse(-2, "กรุณาเข้าสู่ระบบ");

/** For handlers that only members may reach. */
export const forMembers =
  (handler: (request: MemberRequest) => Answer): Handler =>
  (request) =>
    request.member ? handler({ ...request, member: request.member }) : notLoggedIn();
