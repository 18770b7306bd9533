import { askToOpen } from '../../../utils/files/askToOpen';
import { linkAddress } from '../../../utils/linkAddress';

/** Opens a link from a message, which is called `text`. Some were stored with the end of their paragraph. */
export const onLinking = (link: string, text: string) => {
  const [target = ''] = link.split('</p>');
  const address = linkAddress(target);
  if (address) askToOpen(address, text);
};
