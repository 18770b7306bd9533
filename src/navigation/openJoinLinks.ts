import { followOpenedLinks } from '../Screen/Conference/join/followOpenedLinks';
import { isJoinLink } from '../Screen/Conference/join/joinLinks';
import { navigate } from './navigationService';
import { whenAppIsOpen } from './whenAppIsOpen';

/** A link to a room that the doctor opens outside the app leads to where it is joined. */
export const openJoinLinks = () =>
  followOpenedLinks((link) => {
    if (isJoinLink(link)) whenAppIsOpen(() => navigate('QRCodeScreen'));
  });
