import { isWebAddress } from '../isWebAddress';

/** Whether a file can be loaded from there: from the web, or as the doctor has just picked it in a browser. */
export const isFileAddress = (url: string) => url.startsWith('blob:') || isWebAddress(url);
