/*
 * Asks for the member's moment coins without waiting for the outcome.
 */
import { ownRequest } from "../connection/ownRequest";
import { publish } from "../connection/publish";

export const getmomentVelkoInfo = () => void publish({ momentVelkoRequest: ownRequest() });
