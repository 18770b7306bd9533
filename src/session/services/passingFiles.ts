import { clearPassingFiles } from '../../utils/files/clearPassingFiles';
import type { Service } from '../Service';

/** Copies of what the doctor has chosen, sent and looked at */
export const passingFiles: Service = { name: 'passing files', forget: clearPassingFiles };
