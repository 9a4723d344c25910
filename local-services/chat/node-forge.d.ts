/**
 * Lets the program import node-forge untyped: whatever it exports is any.
 */
declare module "node-forge";
