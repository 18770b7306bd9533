/*
 * Lists the files of a session under a heading and opens the one that is pressed. A press first
 * asks the back end for a download link, and the url that comes back goes on to `openFile`, which
 * reports through `setLoading` whether the spinner stands below the rows.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { backEnd } from '../../../api/backEnd';
import { pageSpinner } from '../../../Components/lists/PageEnd';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { openFile } from '../../Viewers/shared/openFile';
import { openLink } from '../../Viewers/shared/openLink';
import { type SessionFile, SessionFileRow } from './SessionFileRow';

export const SessionFiles = ({ files }: { files: SessionFile[] }) => {
  const [isLoading, setLoading] = useState(false);
  const screen = useOwnScreen();
  // One wrapped function serves all rows, so what it holds back applies across files, not per row.
  // `file_name` is what the back end needs for the link, while `name` is only the title on the
  // screen.
  const open = useOneAtATime(({ name, file_name }: SessionFile) =>
    openLink(
      screen,
      backEnd().getLinkDownloadAwsRc({ fileName: file_name }),
      (url) => openFile(screen, { url, title: name }, setLoading),
      'CircleDetail.CircleDocument.alertFile',
    ),
  );
  return (
    <View>
      <TranslatedText tx="VideoConference.attachFiles" style={textStyles.strong} />
      {files.map((file) => (
        <SessionFileRow key={file.name} file={file} onPress={() => void open(file)} />
      ))}
      {isLoading ? pageSpinner : null}
    </View>
  );
};
