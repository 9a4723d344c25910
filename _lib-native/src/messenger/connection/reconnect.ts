/*
 * Brings a lost chat connection back by repeated attempts with growing waits. reconnectAfterLoss
 * resets the count, tryReconnect sets the timer, and reconnect either ends the series or records
 * the failure and goes back to tryReconnect. The count and the single timer are shared, so a
 * client that is no longer the current one must not touch them.
 */
import { atom } from "jotai";

import { cells } from "../../cells/cells";
import { log } from "../../log/log";
import type { MqttClient } from "../../platform/mqttClient";
import { failureText } from "./failureText";
import { getMqttDataAtom } from "./mqttData";

const MAX_ATTEMPTS = 10;
const BASE_DELAY = 2000;
const RANDOM_DELAY = 1000;

/** -1 while connected, then the number of attempts that have failed since the loss. */
export const reconnectAttemptsAtom = atom(-1);

export const getReconnectAttempt = () => cells.get(reconnectAttemptsAtom);
export const setReconnectAttempts = (attempts: number) =>
  cells.set(reconnectAttemptsAtom, attempts);

let timer: ReturnType<typeof setTimeout> | undefined;

function cancelTimer(): void {
  clearTimeout(timer);
  timer = undefined;
}

/** A closed client must not come back. */
export function stopReconnecting(): void {
  cancelTimer();
  setReconnectAttempts(-1);
}

/**
 * A loss reported during a running series starts it over: the count returns to 0 and the pending
 * timer is replaced.
 */
export function reconnectAfterLoss(client: MqttClient): void {
  if (getMqttDataAtom().mqttClient !== client) return;
  setReconnectAttempts(0);
  tryReconnect(client);
}

export function tryReconnect(client: MqttClient): void {
  cancelTimer();
  const failed = getReconnectAttempt();
  if (failed < 0) {
    log.info("mqtt", "重新连接成功, 不用再次连接");
    return;
  }
  if (failed >= MAX_ATTEMPTS) {
    log.error("mqtt", "达到最大重试次数，停止重连");
    return;
  }
  const attempt = failed + 1;
  // The first wait is 2000 * 2 = 4000 ms plus up to a second, the tenth 2000 * 1024 ms, about 34
  // minutes.
  const delay = BASE_DELAY * 2 ** attempt + Math.random() * RANDOM_DELAY;
  log.warn("mqtt", `将在 ${Math.round(delay / 1000)}s 后尝试第 ${attempt} 次重连`);
  timer = setTimeout(() => void reconnect(client, attempt), delay);
}

async function reconnect(client: MqttClient, attempt: number): Promise<void> {
  try {
    await client.connect();
  } catch (failure) {
    // The member may have changed or left while connecting; the count now belongs to another
    // client.
    if (getMqttDataAtom().mqttClient !== client) return;
    log.error("mqtt", "聊天服务器重连失败", failureText(failure));
    // The count was set back to -1 during this attempt, so its failure no longer matters.
    if (getReconnectAttempt() < 0) {
      log.info("mqtt", "已经连接, 聊天服务器重连失败, 退出重新连接尝试");
      return;
    }
    setReconnectAttempts(attempt);
    tryReconnect(client);
    return;
  }
  if (getMqttDataAtom().mqttClient !== client) return;
  log.info("mqtt", "聊天服务器重新连接");
  stopReconnecting();
}
