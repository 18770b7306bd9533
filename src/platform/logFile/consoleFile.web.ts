/** The browser keeps its console itself. */
export const consoleFile = {
  setFileLogEnabled(_on: boolean) {},
};
