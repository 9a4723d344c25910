/*
 * Takes the topic prefixes from the build settings; openMqtt appends the chat id.
 */
import { buildSettings } from "../../platform/buildSettings";

export const TOPIC_MEMBER_MESSAGE_PREFIX = buildSettings.mqttMessageTopic;
export const TOPIC_MEMBER_COMMAND_PREFIX = buildSettings.mqttCommandTopic;
