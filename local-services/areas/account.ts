/*
 * Answers the requests for logging in and out, the current user and a member's public details,
 * with the member list as its only state.
 */
import { forMembers, ok, refuse, type Area } from "../world";

export const account: Area = ({ members }) => ({
  "GET /api/public/getCurrentUser": ({ member }) => {
    if (!member) return ok({});
    // Password and mobile are split off so that the rest can be sent; a new field on the member
    // would go out too.
    const { password: _, mobile: __, ...user } = member;
    return ok(user);
  },

  "POST /api/member/login": ({ body }) => {
    const member = members.byMobile(body.username);
    if (!member || member.password !== body.password) {
      return refuse(1, "เบอร์โทรศัพท์หรือรหัสผ่านไม่ถูกต้อง");
    }
    return ok({ id: member.id }, { authorization: members.logIn(member) });
  },

  "GET /api/member/logout": forMembers(({ headers }) => {
    members.logOut(headers.authorization);
    return ok();
  }),

  "GET /api/v2/public/member-info/*": ({ rest }) => {
    const member = members.byId(rest);
    if (!member) return refuse(1, "ไม่พบสมาชิก");
    const { id, nickName, avatar } = member;
    return ok({ id: String(id), nickName, avatar });
  },

  "GET /api/v2/public/spread/award/awardAndPeriod": () =>
    ok({ awardAmount: 3, showPromotional: false, spreadPeriodMember: false }),
});
