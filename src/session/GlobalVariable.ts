/** Switches that hold for the running app and are gone with it. */
export const GlobalVariable = {
  logFileEnable: false,
  invalid_token: false,
};
