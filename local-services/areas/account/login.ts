/*
 * Lets members log in and out, register, and renew or change a password. The checks at the top are
 * shared by the handlers, which answer with a refusal at the first one that fails. Registering and
 * renewing a forgotten password rest on a code sent by SMS, so the sending request has to come
 * first and its id has to be passed along. Whoever succeeds there is logged in at once.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";

/**
 * A zero and 8 or 9 more digits, so 9 or 10 in all. A mobile sent as a number has lost its zero
 * and fails.
 */
const isMobile = (value: unknown) => /^0\d{8,9}$/.test(String(value));

const isPassword = (value: unknown) => typeof value === "string" && value.length >= 6;

const badMobile = () => refuse(1, "รูปแบบเบอร์โทรศัพท์ไม่ถูกต้อง");
const badCode = () => refuse(1, "รหัสยืนยันไม่ถูกต้องหรือหมดอายุ");
const badPassword = () => refuse(1, "รหัสผ่านต้องมีอย่างน้อย 6 ตัวอักษร");

/** So many wrong passwords in a row, and the login asks for the characters of a picture. */
const patience = 3;

export const login: Area = ({ members, newcomers, sms, pictures }) => {
  // One count for everybody, not one per member: three failures on different mobiles also bring
  // the picture, and any successful login takes it away.
  let failures = 0;

  // An unknown mobile can only register; a dormant member may do either.
  const registrationStatus = (mobile: unknown) => {
    const member = members.byMobile(mobile);
    if (!member) return "register";
    return member.dormant ? "loginOrPasswordOrRegister" : "loginOrPassword";
  };

  // A dormant member's mobile passes only with the mode `register`, so nobody replaces the old
  // account by accident.
  const mayRegister = (mobile: unknown, mode: unknown) => {
    const status = registrationStatus(mobile);
    return status === "register" || (status.endsWith("OrRegister") && mode === "register");
  };

  return {
    "GET /api/public/getCaptchaTypes": () => ok([...pictures.askedBy]),

    "GET /api/public/imageCaptcha": async ({ query }) => ({
      headers: { "Content-Type": "image/png", "Cache-Control": "no-store" },
      body: await pictures.picture(String(query.captchaId)),
    }),

    "POST /api/member/login": ({ body }) => {
      const asked = pictures.askedBy.has("MEMBER_LOGIN");
      // Checked before the password, so a wrong picture does not add to the failures.
      if (asked && !pictures.check(body.captchaId, body.captcha)) {
        return refuse(-7, "รหัสยืนยันในภาพไม่ถูกต้อง");
      }
      const member = members.byMobile(body.username);
      if (!member || member.password !== body.password) {
        failures += 1;
        if (failures >= patience) pictures.askedBy.add("MEMBER_LOGIN");
        return refuse(1, "เบอร์โทรศัพท์หรือรหัสผ่านไม่ถูกต้อง");
      }
      failures = 0;
      pictures.askedBy.delete("MEMBER_LOGIN");
      return ok({ id: member.id }, { authorization: members.logIn(member) });
    },

    "GET /api/member/logout": forMembers(({ headers }) => {
      members.logOut(headers.authorization);
      return ok();
    }),

    "GET /api/public/checkRegisterStatus": ({ query }) =>
      isMobile(query.mobile) ? ok(registrationStatus(query.mobile)) : badMobile(),

    "POST /api/public/sendNewRegisterCode": ({ body }) => {
      if (!isMobile(body.mobile)) return badMobile();
      if (!mayRegister(body.mobile, body.mode)) return refuse(1, "เบอร์โทรศัพท์นี้ลงทะเบียนไว้แล้ว");
      return ok({ phoneCaptchaId: sms.send(String(body.mobile)) });
    },

    "POST /api/public/submit": ({ body }) => {
      const { mobile, password, phoneCaptcha, phoneCaptchaId, mode } = body;
      if (!sms.check(phoneCaptchaId, mobile, phoneCaptcha)) return badCode();
      if (!isPassword(password)) return badPassword();
      // Asked again, because the mobile may have been registered since the code was sent.
      if (!mayRegister(mobile, mode)) return refuse(1, "เบอร์โทรศัพท์นี้ลงทะเบียนไว้แล้ว");
      const former = members.byMobile(mobile);
      // The dormant account goes before the new one is added, so that the mobile belongs to one
      // member. The new one starts afresh as a newcomer.
      if (former) members.remove(former);
      const member = members.add({
        mobile: String(mobile),
        password: String(password),
        showWithdraw: true,
        showChatService: true,
        account: { isNewcomer: true },
      });
      newcomers.tell(member, "REGISTERED");
      return ok({ id: member.id }, { authorization: members.logIn(member) });
    },

    "POST /api/public/captcha/sendForgetPasswordCode": ({ body }) => {
      if (!members.byMobile(body.mobile)) return refuse(1, "ไม่พบบัญชีของเบอร์โทรศัพท์นี้");
      return ok({ phoneCaptchaId: sms.send(String(body.mobile)) });
    },

    "POST /api/public/captcha/validCode": ({ body }) =>
      sms.check(body.phoneCaptchaId, body.mobile, body.captcha) ? ok() : badCode(),

    "POST /api/public/member/forgotPassword": ({ body }) => {
      const member = members.byMobile(body.mobile);
      // No code comes with this request; it relies on one that was proven earlier for the same id
      // and mobile.
      if (!member || !sms.wasProven(body.phoneCaptchaId, body.mobile)) return badCode();
      // Too short and not repeated alike give the same answer.
      if (!isPassword(body.newPassword) || body.newPassword !== body.confirmPassword) {
        return badPassword();
      }
      member.password = String(body.newPassword);
      return ok(undefined, { authorization: members.logIn(member) });
    },

    "POST /api/member/updatePassword": forMembers(({ member, body }) => {
      if (body.currentPassword !== member.password) return refuse(1, "รหัสผ่านปัจจุบันไม่ถูกต้อง");
      if (!isPassword(body.newPassword) || body.newPassword !== body.rePassword) {
        return badPassword();
      }
      member.password = String(body.newPassword);
      return ok();
    }),
  };
};
