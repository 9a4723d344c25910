import { createContext, useContext, useState, type Dispatch, type ReactNode } from "react";

type TypedText = [text: string, change: Dispatch<string | ((before: string) => string)>];

const TypedTextContext = createContext<TypedText>(["", () => undefined]);

/** What the member is writing in the open chat. */
export const useTypedText = () => useContext(TypedTextContext);

/**
 * Stands around a chat and keeps what is being written there. The chat itself goes away for a moment
 * when its stored file fails and another one takes its place.
 */
export const KeepTypedText = ({ children }: { children: ReactNode }) => (
  <TypedTextContext value={useState("")}>{children}</TypedTextContext>
);
