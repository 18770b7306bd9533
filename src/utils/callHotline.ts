import { openUrl } from './files/openUrl';
import { settings } from './settings';

/** Hands the platform's number to the phone, which asks before it calls. */
export const callHotline = () => openUrl(`tel:${settings.hotline}`);
