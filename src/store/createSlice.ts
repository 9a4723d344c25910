import { isRecord, recordsOf, type ApiEnvelope } from "lib-native";

/** What a request action dispatches when its reply has arrived. */
export interface LegacyAction {
  type: string;
  payload?: unknown;
}

/** Replies are stored as they came, refused ones too: any field may be missing. */
export type Reply = Partial<ApiEnvelope>;

type Handlers<State> = Record<string, (reply: Reply, state: State) => Partial<State>>;

/** A reducer from what each action type changes; all other types leave the slice as it is. */
export function createSlice<State extends object>(initial: State, handlers: Handlers<State>) {
  return (state: State = initial, action: LegacyAction): State => {
    if (!Object.hasOwn(handlers, action.type)) return state;
    const reply = (action.payload ?? {}) as Reply;
    return { ...state, ...handlers[action.type]!(reply, state) };
  };
}

/** One field of a reply's payload, or nothing where the reply has no such payload. */
export const payloadField = <Value>(reply: Reply, name: string): Value | undefined =>
  isRecord(reply.payload) ? (reply.payload[name] as Value) : undefined;

export const payloadList = <Item extends object>(reply: Reply): Item[] =>
  recordsOf(reply.payload as Item[]);
