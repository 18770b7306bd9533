import { textOf } from '../../utils/textOf';
import type { ChannelData } from './records';

/** Any member can have given it anything for a name. */
export const formatChannel = (raw: ChannelData): ChannelData => ({
  ...raw,
  name: textOf(raw.name),
  image: textOf(raw.image),
});
