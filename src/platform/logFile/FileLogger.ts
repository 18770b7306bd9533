import { consoleFile } from './consoleFile';

/** Diagnostic lines, which also go into the log file while that is on. */
export const FileLogger = {
  log: (...values: unknown[]) => console.log(...values),
  setFileLogEnabled: consoleFile.setFileLogEnabled,
};
