import { Platform } from 'react-native';

/** From version 10 on, Android's Downloads folder takes files without a permission. */
export const hasOpenDownloads = () => Number(Platform.Version) >= 29;
