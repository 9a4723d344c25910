import { startMessenger } from "../start/startMessenger";

// Loaded as a whole, and first of all joined together.
startMessenger();

export { bootSystem, shutSystem } from "./system";
