import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChatAttachment, ChatMessage } from '../../platform/chat/records';
import { AttachmentActions } from './AttachmentActions';
import { AudioAttachment } from './AudioAttachment';
import { attachmentsOf } from './attachmentsOf';
import { Card } from './Card';
import { FileAttachment } from './FileAttachment';
import { Gallery } from './Gallery';
import { Giphy } from './Giphy';
import { kindOf } from './kindOf';

export type AttachmentProps = {
  attachment: ChatAttachment;
  message: ChatMessage;
  /** Of the message */
  onLongPress?: () => void;
};

/** Pictures and films stand together in the `Gallery` instead. */
type SingleKind = Exclude<ReturnType<typeof kindOf>, 'media'>;

const views: Record<SingleKind, ComponentType<AttachmentProps>> = {
  audio: AudioAttachment,
  card: Card,
  file: FileAttachment,
  giphy: Giphy,
};

type Props = Omit<AttachmentProps, 'attachment'> & {
  /** Links and animated pictures, which stand below the text, instead of the files above it */
  arePreviews?: boolean;
};

const isPreview = (attachment: ChatAttachment) => ['card', 'giphy'].includes(kindOf(attachment));

/** What was sent with a message: pictures and films together, the rest one below the other */
export const MessageFiles = ({ arePreviews = false, ...props }: Props) => {
  const attachments = attachmentsOf(props.message).filter(
    (attachment) => isPreview(attachment) === arePreviews,
  );
  if (attachments.length === 0) return null;
  const media = attachments.filter((attachment) => kindOf(attachment) === 'media');
  return (
    <View style={styles.files}>
      {media.length > 0 ? <Gallery attachments={media} {...props} /> : null}
      {attachments.map((attachment, index) => {
        const kind = kindOf(attachment);
        const Attachment = kind === 'media' ? undefined : views[kind];
        if (!Attachment && !attachment.actions) return null;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the attachments of a message keep their order
          <View key={index}>
            {Attachment ? <Attachment attachment={attachment} {...props} /> : null}
            {kind === 'giphy' ? null : (
              <AttachmentActions message={props.message} actions={attachment.actions} />
            )}
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({ files: { gap: 4, paddingVertical: 2 } });
