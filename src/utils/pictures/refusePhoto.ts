import { showAlert } from '../showAlert';

/** The word for a file that is no photo, or of a kind that this device can't read. */
export const refusePhoto = () => showAlert('utils.alertImage', 'common.remind');
