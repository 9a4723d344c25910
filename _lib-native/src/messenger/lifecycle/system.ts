import { log } from "../../log/log";
import { databaseTurn } from "../../platform/databaseTurn";
import { failureText } from "../connection/failureText";
import { closeMqtt, openMqtt } from "../connection/openMqtt";
import { resetMemberCells } from "../database/memberCell";
import { atMost } from "./atMost";
import { closeDatabase, getRealmDbName, hideDatabase, openDatabase } from "./realmDatabase";
import { flushAfterShutDown } from "./shutDownFlushes";

interface Member {
  databaseName: string;
  nabriId: string;
  nabriPassword: string;
}

/** Whose messenger shall run; nobody's where it is absent. */
let wanted: Member | undefined;
/** Whose database and connection are there. */
let current: Member | undefined;
let work: Promise<void> | undefined;
let connection: Promise<unknown> | undefined;
/** The database's file has failed under the messenger, which has to begin anew with another one. */
let isLost = false;

async function shutDown({ databaseName }: Member): Promise<void> {
  await atMost(closeMqtt());
  await closeDatabase(databaseName, () => {
    resetMemberCells();
    return atMost(flushAfterShutDown());
  });
}

async function follow(): Promise<void> {
  while (isLost || current?.databaseName !== wanted?.databaseName) {
    isLost = false;
    if (current) {
      await shutDown(current);
      current = undefined;
    } else {
      await databaseTurn();
      // Meanwhile the member may have left.
      if (!wanted) continue;
      current = wanted;
      await openDatabase(current.databaseName, current.databaseName, beginAnew);
    }
  }
  // Whoever asks from here on starts anew.
  work = undefined;
  if (!wanted) return;
  // The first connection may take for ever without a network; a logout must not wait for it.
  connection = openMqtt(wanted.nabriId, wanted.nabriPassword).catch((failure) =>
    log.error("mqtt", "Mqtt打开失败", failureText(failure)),
  );
}

/** Brings database and connection to the member wanted last, whatever is asked meanwhile. */
const settle = () => (work ??= Promise.resolve().then(follow));

function beginAnew(): void {
  isLost = true;
  void settle();
}

/**
 * The member has left the phone, whoever comes next. Their connection takes a while to close, and no
 * screen may read their messages until then.
 */
export function leaveSystem(): void {
  wanted = undefined;
  hideDatabase();
  resetMemberCells();
  if (current) beginAnew();
}

/**
 * Starts the messenger of a member: the database first, since the first replies are written to it. The
 * id 0 is nobody's.
 */
export async function bootSystem(
  memberId: string,
  flag: boolean,
  nabriId: string,
  nabriPassword: string,
): Promise<void> {
  const databaseName = getRealmDbName(memberId, flag);
  wanted = Number(memberId || 0) ? { databaseName, nabriId, nabriPassword } : undefined;
  await settle();
  await connection;
}

/** Ends the messenger of a member; that of another one goes on. */
export async function shutSystem(memberId: string, flag: boolean): Promise<void> {
  if (wanted?.databaseName === getRealmDbName(memberId, flag)) wanted = undefined;
  else if (wanted) return;
  // One that still waits for its turn has nothing to end.
  if (current) await settle();
}
