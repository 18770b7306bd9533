import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';

/** Of a group */
export const RoomTitleHeader = ({ channelName }: { channelName?: string }) => (
  <HeaderCustom showBack title={channelName} />
);
