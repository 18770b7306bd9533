/** Asked by itself when the devices are opened. */
export const askForDevices = async () => {};
