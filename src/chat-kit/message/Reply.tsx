/*
 * Draws a compact preview of a message: a picture or file icon, the author and one piece of text.
 * The message goes through useMessageText, and a failure from there goes on to useWhyUnreadable,
 * which picks the words to show instead. Deletion outranks failure, and failure outranks the text.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Photo } from '../../Components/pictures/Photo';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { translate } from '../../i18n/i18n';
import { useText } from '../../i18n/useText';
import type { ChatAttachment, ChatMessage } from '../../platform/chat/records';
import { attachmentsOf } from '../attachments/attachmentsOf';
import { FileIcon } from '../attachments/FileIcon';
import { getResizedImageUrl } from '../attachments/getResizedImageUrl';
import { useLoadingImage } from '../attachments/useLoadingImage';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { useChannelContext } from '../channel/ChannelContext';
import { userName } from '../texts/userName';
import { Avatar } from './Avatar';
import { brief } from './markdown';
import { useWhyUnreadable } from './useDecryptedText';
import { useMessageText } from './useMessageText';

const PICTURE = 40;
const LONGEST = 170;

const nameOf = ({ type, title }: ChatAttachment) => {
  if (type === 'image') return translate('Channel.photo');
  if (type === 'video') return translate('Channel.video');
  return title ?? '';
};

const Picture = ({ attachment }: { attachment: ChatAttachment }) => {
  const { type, mime_type, image_url, thumb_url } = attachment;
  // An empty image_url falls through to thumb_url as well, since || skips every falsy value.
  const url = image_url || thumb_url;
  const { state, onError } = useLoadingImage(url);
  // Stands below the hook, which has to run on each render whatever the type. Files and audio get
  // their icon even without a url.
  if (type === 'file' || type === 'audio')
    return <FileIcon mimeType={mime_type} size={PICTURE - 8} />;
  if (!url || state === 'failed') return null;
  return (
    <Photo
      alt=""
      source={getResizedImageUrl({ url, height: PICTURE, width: PICTURE })}
      recyclingKey={url}
      onError={onError}
      style={styles.picture}
    />
  );
};

type Props = { message: ChatMessage; maxLines?: number };

/** The message that another one answers */
export const Reply = ({ message, maxLines }: Props) => {
  const t = useText();
  // The default covers undefined only, a text that isn't there yet. An empty text stays empty, so
  // that the name of an attachment can replace it below.
  const { text = '…', isEdited, failure } = useMessageText(message);
  // Called without a failure too, as hooks can't be conditional; content() uses the result only
  // when there is one.
  const whyUnreadable = useWhyUnreadable(useChannelContext().channel, failure);
  const isDeleted = message.type === 'deleted';
  // One attachment, the last, stands for all of them; an empty list gives undefined and no
  // picture.
  const attachment = isDeleted ? undefined : attachmentsOf(message).at(-1);

  const content = () => {
    if (isDeleted) return t('Channel.messageDeleted');
    if (failure) return t(whyUnreadable);
    // An empty text with a photo shows the photo's name; with no attachment it stays empty. A text
    // of 200 plain characters is cut to 170, followed by "...".
    return text || !attachment ? brief(text, LONGEST) : nameOf(attachment);
  };
  return (
    <View style={[styles.quote, { borderLeftColor: colors.accent_blue }]}>
      {attachment ? <Picture attachment={attachment} /> : null}
      <View style={styles.texts}>
        <View style={styles.author}>
          <Avatar image={message.user?.image} name={userName(message.user)} size={24} />
          <Text numberOfLines={1} style={[chatTexts.strong, styles.name]}>
            {userName(message.user)}
          </Text>
        </View>
        <Text
          numberOfLines={maxLines}
          style={[chatTexts.quiet, (isDeleted || failure) && styles.notice]}
        >
          {content()}
        </Text>
        {isEdited && !isDeleted ? (
          <TranslatedText tx="Channel.edited" style={chatTexts.caption} />
        ) : null}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  quote: { alignItems: 'center', borderLeftWidth: 3, flexDirection: 'row', gap: 8, paddingLeft: 8 },
  picture: { borderRadius: 8, height: PICTURE, width: PICTURE },
  texts: { flexShrink: 1, gap: 2 },
  author: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  name: { flexShrink: 1 },
  notice: { fontStyle: 'italic' },
});
