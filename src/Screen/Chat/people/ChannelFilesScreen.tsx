/*
 * Lists the files sent in a conversation under headings for their months. OpenedChannel hands over
 * the channel, Files gets the pages for it from useChannelFiles, and PagedList draws them row by
 * row. A heading is part of the row of the file that begins a month, so the data needs no extra
 * rows for headings.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { PagedList } from '../../../Components/lists/PagedList';
import { FileAttachment } from '../../../chat-kit/attachments/FileAttachment';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { useText } from '../../../i18n/useText';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../../platform/chat/records';
import { localTime } from '../../../utils/dates';
import { MONTH } from '../../../utils/timeFormats';
import { ScreenHeader } from '../parts/ScreenHeader';
import { NothingHere } from './parts/NothingHere';
import { OpenedChannel } from './parts/OpenedChannel';
import { useChannelFiles } from './queries';

/**
 * The heading and the comparison with the former row both use this text, in local time, so a
 * heading changes exactly when the words on it would.
 */
const monthOf = ({ message }: { message: ChatMessage }) =>
  localTime(message.created_at).format(MONTH);

const Files = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  const pages = useChannelFiles(channel);

  return (
    <PagedList
      pages={pages}
      renderRow={(file, _, former) => {
        // Without a former row there is nothing to compare, so the first file gets a heading.
        // Files of March, March and February give the headings March, none and February. This
        // counts on the files of a month following each other: a month that came back further down
        // would get a second heading.
        const month = monthOf(file);
        return (
          <>
            {former && monthOf(former) === month ? null : (
              <Text
                role="heading"
                style={[styles.month, { backgroundColor: colors.white_smoke, color: colors.grey }]}
              >
                {month}
              </Text>
            )}
            <View style={[styles.file, { borderBottomColor: colors.border }]}>
              <FileAttachment attachment={file.attachment} message={file.message} />
            </View>
          </>
        );
      }}
      emptyComponent={
        <NothingHere icon="Folder" title={t('Channel.noFile')} details={t('Channel.fileHere')} />
      }
    />
  );
};

/** The files of a conversation by months */
export default function ChannelFilesScreen() {
  const t = useText();
  return (
    <ScreenFrame>
      <ScreenHeader titleText={t('Channel.file')} />
      <OpenedChannel>{(channel) => <Files channel={channel} />}</OpenedChannel>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  month: { ...chatTexts.strong, paddingHorizontal: 16, paddingVertical: 8 },
  file: { borderBottomWidth: 1, paddingHorizontal: 16, paddingVertical: 6 },
});
