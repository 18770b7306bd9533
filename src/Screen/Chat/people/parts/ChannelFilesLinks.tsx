import { navigate } from '../../../../navigation/navigationService';
import { DetailLink } from './DetailRow';

/** What has been sent in a conversation */
export const ChannelFilesLinks = ({ channelId }: { channelId: string }) => (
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
