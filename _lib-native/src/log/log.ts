import { getDevModeConfig } from "../config/devMode";
import { logFile } from "../platform/logFile";
import { addToast } from "../toast/toast";

type Level = "debug" | "info" | "warn" | "error";

/** The directory is made when the log is first loaded, so that sharing it can tell what is missing. */
export function ensureLogDirectory(): void {
  if (!logFile.directoryExists()) logFile.createDirectory();
}

const asText = (value: unknown) => {
  if (typeof value !== "object" || value === null || value instanceof Error) return String(value);
  try {
    return JSON.stringify(value);
  } catch {
    return String(value);
  }
};

let waiting: string[] = [];

/** Entries are written after their caller has gone on, in the order in which they came. */
function write(level: Level, tag: string, message: unknown, more: unknown[]): void {
  const text = [`[${tag}] ${String(message)}`, ...more.map(asText)].join(" ");
  waiting.push(`${new Date().toISOString()} | ${level.toUpperCase()} | ${text}\n`);
  if (waiting.length > 1) return;
  setTimeout(() => {
    const lines = waiting.join("");
    waiting = [];
    try {
      logFile.append(lines);
    } catch {
      // A full or locked disk must not disturb what is being logged.
    }
  }, 0);
}

const whileEnabled =
  (level: Level) =>
  (tag: string, message: unknown, ...more: unknown[]): void => {
    void getDevModeConfig().then(({ logEnabled }) => {
      if (logEnabled) write(level, tag, message, more);
    });
  };

export const log = {
  debug: whileEnabled("debug"),
  info: whileEnabled("info"),
  warn: whileEnabled("warn"),
  error(tag: string, message: unknown, ...more: unknown[]): void {
    write(
      "error",
      tag,
      message instanceof Error ? message.stack || message.message : message,
      more,
    );
  },
};

export function clearLog(): void {
  if (logFile.exists()) logFile.empty();
}

export async function shareLogFile(): Promise<void> {
  try {
    if (!logFile.directoryExists()) addToast("日志目录不存在");
    else if (logFile.exists()) await logFile.share("分享日志");
    else addToast("日志文件不存在");
  } catch {
    // Nothing was shared; the person sees that the sheet did not open.
  }
}

try {
  ensureLogDirectory();
} catch {
  // Each entry tries again.
}
