/** What the benchmark runs of the messenger. It may load only once the phone is stood in for. */
export { receivePacket } from "../../_lib-native/src/messenger/connection/dispatch";
export { setMqttDataAtom } from "../../_lib-native/src/messenger/connection/mqttData";
export { createTables } from "../../_lib-native/src/messenger/database/createTables";
export { newObjectId } from "../../_lib-native/src/messenger/database/objectId";
export { openStore } from "../../_lib-native/src/messenger/database/openStore";
export { memberMessageResponseToMessageRealm } from "../../_lib-native/src/messenger/database/rowConverters";
export { setRealmData } from "../../_lib-native/src/messenger/database/realmHolder";
export { fetchPreviousChat, setChat } from "../../_lib-native/src/messenger/messages/chatWindow";
export { MqttPacket } from "../../_lib-native/src/messenger/protocol/packets.generated";
export {
  newMessageCountQueryKey,
  rosterListQueryKey,
} from "../../_lib-native/src/messenger/rosters/rosterKeys";
export {
  newMessageCountFn,
  rosterListQueryFn,
} from "../../_lib-native/src/messenger/rosters/rosterQueries";
export { startMessenger } from "../../_lib-native/src/messenger/start/startMessenger";
export { defaultQueryClient } from "../../_lib-native/src/query/queryClient";
export { openSqliteFile } from "../../test/sqlite";
