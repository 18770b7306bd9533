import { clearTemporaryFiles } from '../../utils/files/clearTemporaryFiles';
import { drafts } from '../drafts';
import type { Service } from '../Service';

/** Copies of what the doctor has chosen, sent and looked at. Those in his drafts stay with them. */
export const temporaryFiles: Service = {
  name: 'temporary files',
  forget: () => clearTemporaryFiles(drafts.mention),
};
