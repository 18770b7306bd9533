/*
 * Draws the mute icon in the dark grey of the current theme.
 */
import { Icon } from '../icons/Icon';
import { useTheme } from '../root/theme';

export const ChannelPreviewMutedStatus = () => (
  <Icon name="Mute" width={16} height={16} pathFill={useTheme().theme.colors.grey_dark} />
);
