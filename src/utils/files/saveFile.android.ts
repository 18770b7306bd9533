import ReactNativeBlobUtil from 'react-native-blob-util';
import { hasOpenDownloads } from './hasOpenDownloads';

/** The system's download manager loads it into the Downloads folder and shows a notice of its own. */
export const saveFile = async (url: string, name: string) => {
  const place = hasOpenDownloads()
    ? { storeInDownloads: true }
    : { path: `${ReactNativeBlobUtil.fs.dirs.LegacyDownloadDir}/${name}` };
  await ReactNativeBlobUtil.config({
    addAndroidDownloads: {
      useDownloadManager: true,
      notification: true,
      title: name,
      description: 'Document',
      ...place,
    },
  }).fetch('GET', url);
};
