/*
 * Draws a looked-up moving picture in one of two forms. With actions it is a proposal, which
 * Choice frames with buttons for the sender. Without them it is a sent picture that opens on a
 * touch. Both share the address and the limited size worked out at the start.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Photo } from '../../Components/pictures/Photo';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import { FontPicker } from '../../utils/FontPicker';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { sideOf } from './galleryLayout';
import { giphyUrl, giphyVersionOf } from './giphyUrl';
import type { AttachmentProps } from './MessageFiles';
import { PhotoTile } from './PhotoTile';
import { useOpenPhoto } from './useOpenPhoto';
import { type Action, useServiceButtons } from './useServiceButtons';

/**
 * Each is the size for a version that names none; the width is also the upper limit for both
 * sides.
 */
const WIDTH = 270;
const HEIGHT = 170;

/** A moving picture that was looked up; before it is sent, the sender chooses it. */
export const Giphy = (props: AttachmentProps) => {
  const { attachment, message, onLongPress } = props;
  const open = useOpenPhoto(message);
  const url = giphyUrl(attachment);
  // Without a usable address nothing is drawn, not even the buttons. The hook above has to run
  // before this return.
  if (!url) return null;

  const version = giphyVersionOf(attachment);
  // A height of 99999 becomes 270, and a missing one 170. The two sides are limited separately, so
  // the frame may differ from the picture's own shape; "contain" keeps a proposed picture whole
  // within it.
  const size = {
    // Nobody could scroll past one as high as its sender likes.
    height: Math.min(sideOf(version?.height) ?? HEIGHT, WIDTH),
    width: Math.min(sideOf(version?.width) ?? WIDTH, WIDTH),
  };
  if (attachment.actions)
    return (
      <Choice
        {...props}
        image={
          <Photo alt={attachment.title ?? 'Giphy'} source={url} contentFit="contain" style={size} />
        }
      />
    );

  return (
    <PhotoTile
      url={url}
      label={attachment.title ?? 'Giphy'}
      isWhole
      onPress={() => open(attachment)}
      onLongPress={onLongPress}
      style={[styles.sent, size]}
    >
      <View style={[styles.label, { backgroundColor: colors.label_bg_transparent }]}>
        <Icon name="Lightning" width={16} height={16} pathFill={colors.white} />
        <Text style={styles.kind}>{attachment.type?.toUpperCase()}</Text>
      </View>
    </PhotoTile>
  );
};

/**
 * A component of its own, so that useServiceButtons runs only for a proposal. MessageFiles leaves
 * its usual row of actions out for this kind, so these are the only buttons.
 */
const Choice = ({ attachment, message, image }: AttachmentProps & { image: React.ReactNode }) => {
  const answer = useServiceButtons(message);
  // The place in the list decides the role, not the name or value: first send, then shuffle, then
  // cancel. They are drawn the other way round, so that send stands last. A fourth would not be
  // shown.
  const [send, shuffle, cancel] = attachment.actions ?? [];
  // A missing action gives no button, and the others share the width, as each has flex 1. Only the
  // very object in first place gets the accent colour.
  const button = (action?: Action) =>
    action ? (
      <Pressable role="button" onPress={() => answer(action)} style={styles.button}>
        <Text
          style={[chatTexts.strong, { color: action === send ? colors.accent_blue : colors.grey }]}
        >
          {action.text}
        </Text>
      </Pressable>
    ) : null;
  return (
    <View style={[styles.choice, { borderColor: colors.border }]}>
      <View style={styles.header}>
        <Icon name="GiphyIcon" />
        <Text style={chatTexts.strong}>Giphy</Text>
        <Text numberOfLines={1} style={styles.search}>
          /giphy {attachment.title}
        </Text>
      </View>
      {image}
      <View style={[styles.buttons, { borderTopColor: colors.grey_gainsboro }]}>
        {button(cancel)}
        {button(shuffle)}
        {button(send)}
      </View>
    </View>
  );
};

/**
 * The width of 272 holds a picture of 270 and a border of 1 on either side.
 */
const styles = StyleSheet.create({
  kind: { ...whiteTexts.quiet, fontFamily: FontPicker.Inter.semiBold },
  sent: { borderRadius: 14, maxWidth: '100%', overflow: 'hidden' },
  label: {
    alignItems: 'center',
    borderRadius: 12,
    bottom: 8,
    flexDirection: 'row',
    height: 24,
    justifyContent: 'center',
    left: 8,
    position: 'absolute',
    width: 68,
  },
  choice: { borderRadius: 16, borderWidth: 1, maxWidth: '100%', overflow: 'hidden', width: 272 },
  header: { alignItems: 'center', flexDirection: 'row', gap: 8, padding: 8 },
  search: { ...chatTexts.quiet, flex: 1 },
  buttons: { borderTopWidth: 1, flexDirection: 'row' },
  button: { alignItems: 'center', flex: 1, paddingVertical: 16 },
});
