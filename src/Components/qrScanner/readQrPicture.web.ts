/*
 * Loads the picture from its address as a blob and lets `findQrCode` read it.
 */
import { findQrCode } from './findQrCode';

export const readQrPicture = async (uri: string) => findQrCode(await (await fetch(uri)).blob());
