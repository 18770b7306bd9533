import type { NativeHandlers } from '../nativeHandlers';

/** A browser sends a file as the doctor has chosen it. */
export const fileToSend: NativeHandlers['fileToSend'] = async (_, file) => file;
