/*
 * Draws the bar above a gallery photo, with a close button, the sender's name and the time of
 * sending. It keeps no state: everything comes from the photo and the parent.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '../../i18n/useText';
import { localTime } from '../../utils/dates';
import { TIME } from '../../utils/timeFormats';
import type { GalleryPhoto } from '../attachments/photosOf';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { KitButton } from '../icons/KitButton';
import { dayText } from '../texts/dayText';
import { userName } from '../texts/userName';

/**
 * `top` is the space to keep free above the contents, as under a status bar; it is added as
 * padding, so the white background reaches the upper edge.
 */
type Props = { photo: GalleryPhoto; top: number; onClose: () => void };

/** Who sent the photo, and when */
export const GalleryHeader = ({ photo, top, onClose }: Props) => {
  const t = useText();
  const { user, created_at } = photo;
  return (
    <View style={[styles.bar, { backgroundColor: colors.white, paddingTop: top }]}>
      <KitButton icon="Close" label={t('common.close')} color={colors.black} onPress={onClose} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={chatTexts.heading}>
          {userName(user)}
        </Text>
        <Text
          style={styles.time}
        >{`${dayText(created_at)} ${localTime(created_at).format(TIME)}`}</Text>
      </View>
      <View style={styles.balance} />
    </View>
  );
};

/**
 * `balance` is an empty box opposite the close button, which keeps the texts near the middle of
 * the bar.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    left: 0,
    minHeight: 56,
    paddingHorizontal: 4,
    position: 'absolute',
    right: 0,
    top: 0,
  },
  texts: { alignItems: 'center', flex: 1, paddingVertical: 8 },
  time: { ...chatTexts.caption, marginTop: 2 },
  balance: { width: 44 },
});
