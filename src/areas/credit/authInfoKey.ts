/** The member's identity verification. */
export const authInfoKey = "authInfo";
