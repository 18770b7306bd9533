/*
 * Draws the links to the photos and to the files of a conversation. It needs no more than the
 * channel's id, which it passes on to either screen, so the details of groups and of single
 * colleagues share it.
 */
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { DetailLink } from './DetailRow';

/** What has been sent in a conversation */
export const ChannelFilesLinks = ({ channelId }: { channelId: string }) => {
  const { navigate } = useOwnScreen();
  return (
    <>
      <DetailLink
        icon="Picture"
        tx="Channel.photoAndVideo"
        onPress={() => navigate('ChannelImagesScreen', { channelId })}
      />
      <DetailLink
        icon="Folder"
        tx="Channel.file"
        onPress={() => navigate('ChannelFilesScreen', { channelId })}
      />
    </>
  );
};
