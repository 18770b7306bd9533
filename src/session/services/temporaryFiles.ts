import { clearTemporaryFiles } from '../../utils/files/clearTemporaryFiles';
import type { Service } from '../Service';

/** Copies of what the doctor has chosen, sent and looked at */
export const temporaryFiles: Service = { name: 'temporary files', forget: clearTemporaryFiles };
