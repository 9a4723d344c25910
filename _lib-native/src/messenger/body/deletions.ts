import { getNabriId } from "../connection/mqttData";
import { sendPacket, type Publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import type { ObjectId } from "../database/objectId";
import type { Message } from "../database/rows";
import { DeletionSchema, MessageSchema } from "../database/schemas";
import type { MqttPacket } from "../protocol/packets.generated";

/** Has the server forget a message. Its body is this bare letter, not JSON. */
export function deleteCommand(clientId: string): MqttPacket {
  const self = getNabriId() ?? "0";
  return {
    memberMessageRequest: {
      clientId,
      fromId: self,
      toId: self,
      channelId: self,
      channelType: "D",
      body: "D",
    },
  };
}

/** Phones choose the ids of messages, and two may choose the same: the sender counts, too. */
export const deletionId = (id: ObjectId, fromId: string) => `${id}_${fromId}`;

/**
 * Marks a message deleted and has the server forget it. That is remembered: copies that are still on
 * their way must not bring the message back.
 */
export function delMessageInfo(id: ObjectId, publish: Publish): Message | undefined {
  const marked = databaseCallback((database) =>
    database.write(() => {
      const stored = database.get(MessageSchema.name, id);
      const deletion = stored ? deletionId(id, stored.fromId) : id;
      database.insert(DeletionSchema.name, { id: deletion, sent: false });
      database.update(MessageSchema.name, { id }, { deleted: true });
      return database.get(MessageSchema.name, id);
    }),
  );
  void publish(deleteCommand(id));
  return marked;
}

/** The first command may have been lost with its connection, and nobody answers it. */
export function sendDeletionsAgain(): void {
  databaseCallback((database) => {
    for (const { id } of database.find(DeletionSchema.name, { sent: false })) {
      void sendPacket(deleteCommand(id.replace(/_.*$/, ""))).then((sent) => {
        if (sent && !database.isClosed) {
          database.update(DeletionSchema.name, { id }, { sent: true });
        }
      });
    }
  });
}
