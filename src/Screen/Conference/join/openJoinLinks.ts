import { navigate } from '../../../navigation/navigationService';
import { whenAppIsOpen } from '../../../navigation/whenAppIsOpen';
import { followOpenedLinks } from './followOpenedLinks';
import { isJoinLink } from './joinLinks';

/** A link to a room that the doctor opens outside the app leads to where it is joined. */
export const openJoinLinks = () =>
  followOpenedLinks((link) => {
    if (isJoinLink(link)) whenAppIsOpen(() => navigate('QRCodeScreen'));
  });
