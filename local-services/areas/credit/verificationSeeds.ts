import type { World } from "../../world";
import type { Verifications } from "./verifications";

/** Members at each point of proving who they are. */
export function seedVerifications(world: World, verifications: Verifications): void {
  const { seeds, clock } = world;
  const person = { password: "lumora", showWithdraw: true };

  seeds.add(
    { ...person, mobile: "0851300001", nickName: "กมล ศรีสุข" },
    "verification rejected, may apply again",
    (_, member) =>
      verifications.reject(member, {
        at: clock.daysAgo(10),
        reason: "รูปถ่ายบัตรประชาชนไม่ชัดเจน",
        advice: "กรุณาถ่ายรูปบัตรประชาชนในที่ที่มีแสงสว่างเพียงพอ",
        again: clock.daysAgo(3),
      }),
  );
  seeds.add(
    { ...person, mobile: "0851300002", nickName: "วิภา ทองดี" },
    "verification rejected, must wait a week",
    (_, member) =>
      verifications.reject(member, {
        at: clock.now(),
        reason: "ข้อมูลผู้ติดต่อไม่ถูกต้อง",
        advice: "กรุณาตรวจสอบเบอร์โทรศัพท์ของผู้ติดต่อทั้งสองท่าน",
        again: clock.daysAhead(7),
      }),
  );
}
