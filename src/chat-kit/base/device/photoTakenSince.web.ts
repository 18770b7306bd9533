import type { photoTakenSince as elsewhere } from './photoTakenSince';

/** A browser's page opens no camera of the phone. */
export const photoTakenSince: typeof elsewhere = () => undefined;
