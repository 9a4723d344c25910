/*
 * Creates four members at different points of verification: two rejected, one who needs no video
 * of the face, and one whose mobile number is still to be asked for. The callbacks write straight
 * into the given Verifications, so no application is handed in and no decision is left waiting.
 */
import type { World } from "../../world";
import type { Verifications } from "./verifications";

/** Members at each point of proving who they are. */
export function seedVerifications(world: World, verifications: Verifications): void {
  const { seeds, clock } = world;
  const person = { password: "lumora", showWithdraw: true };
  const photo = (name: string) => `${world.shopUrl}/pictures/${name}.png`;
  // FINISH has no effect here, because tell only stores the fields; it is save that hands in on
  // that stage.
  const application = {
    stage: "FINISH",
    mobileSystem: "ANDROID",
    profession: "WHITE_COLLAR",
    salarySheetImg: `${photo("person-1")},`,
    birthday: "1990-05-07",
    idCardFrontImg: photo("person-2"),
    idCardBackImg: photo("person-3"),
    maritalStatus: "SINGLE",
    relationShip: "PARENT",
    relationName: "สมศรี ศรีสุข",
    relationPhone: "0812345678",
    relationShip2: "FRIEND",
    relationName2: "ก้อง ใจกล้า",
    relationPhone2: "0898765432",
  };

  seeds.add(
    { ...person, mobile: "0851300001", nickName: "กมล ศรีสุข" },
    "verification rejected, may apply again",
    (_, member) => {
      verifications.tell(member, {
        ...application,
        personName: "กมล ศรีสุข",
        phone: member.mobile,
        idCardNo: "1100700123451",
        email: "kamon@example.co.th",
        line: "kamon.s",
      });
      // The wait ended three days ago, so daysToWait gives 0. The rejection itself stays, and the
      // next hand-in therefore becomes AGAIN_AUTH instead of AUTH_ING.
      verifications.reject(member, {
        at: clock.daysAgo(10),
        reason: "รูปถ่ายบัตรประชาชนไม่ชัดเจน",
        advice: "กรุณาถ่ายรูปบัตรประชาชนในที่ที่มีแสงสว่างเพียงพอ",
        again: clock.daysAgo(3),
      });
    },
  );
  // Nothing was told for this member, so the steps start empty once the wait is over.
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
  seeds.add(
    { ...person, mobile: "0851300003", nickName: "ธนา พรหมมา" },
    "never verified, and done without a video of the face",
    (_, member) => verifications.withoutVideo.add(member),
  );
  // The account does have a number; the mark only makes recordOf hide it until one is registered.
  seeds.add(
    { ...person, mobile: "0851300004", nickName: "อรุณ แก้วใส" },
    "never verified, and no mobile number on the application yet",
    (_, member) => verifications.withoutMobile.add(member),
  );
}
