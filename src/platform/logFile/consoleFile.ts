import { File, Paths } from 'expo-file-system';
import { withoutSecrets } from './withoutSecrets';

const MOST_BYTES = 1_000_000;
const LEVELS = ['log', 'info', 'warn', 'error'] as const;

type Level = (typeof LEVELS)[number];

const asText = (value: unknown) => {
  if (typeof value === 'string') return value;
  if (value instanceof Error) return value.message;
  try {
    return JSON.stringify(value);
  } catch {
    return String(value);
  }
};

/** The full file makes room by taking the place of its forerunner. */
const makeRoom = () => {
  const file = new File(Paths.cache, 'console.log');
  if (file.size > MOST_BYTES)
    file.moveSync(new File(Paths.cache, 'console.old.log'), { overwrite: true });
};

let lastWrite: Promise<unknown> = Promise.resolve();

const write = (level: Level, values: unknown[]) => {
  const line = withoutSecrets(values.map(asText).join(' '));
  const text = `${new Date().toISOString()} ${level} ${line}\n`;
  lastWrite = lastWrite
    .then(() => {
      makeRoom();
      return new File(Paths.cache, 'console.log').write(text, { append: true });
    })
    // A log that can't be written must not stop the app, nor log that.
    .catch(() => {});
};

const originals = new Map<Level, Console[Level]>();

/** Copies the app's console lines into its private folder, which needs no permission. */
export const consoleFile = {
  setFileLogEnabled(on: boolean) {
    if (on === originals.size > 0) return;
    for (const level of LEVELS) {
      const original = originals.get(level) ?? console[level];
      originals.set(level, original);
      console[level] = on
        ? (...values: unknown[]) => {
            original(...values);
            write(level, values);
          }
        : original;
    }
    if (!on) originals.clear();
  },
};
