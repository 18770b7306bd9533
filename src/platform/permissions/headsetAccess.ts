/** Only Android keeps apps from a Bluetooth headset until the doctor allows it. */
export const headsetAccess = async () => {};
