/*
 * Draws the bar below a gallery photo: sharing and saving on the left, turning to the neighbours
 * around the counter, and the grid on the right. Which photo is meant follows from `photos` and
 * `index`, which the parent owns; the buttons only report the wish to turn. The state of sharing
 * and saving comes from `usePhotoFile` for the current photo.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '../../i18n/useText';
import type { GalleryPhoto } from '../attachments/photosOf';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import type { IconName } from '../icons/Icon';
import { KitButton } from '../icons/KitButton';
import { Spinner } from '../icons/Spinner';
import { kitText } from '../texts/kitText';
import { usePhotoFile } from './usePhotoFile';

type Props = {
  photos: GalleryPhoto[];
  /**
   * Counts from 0 and must lie within `photos`. The cast below hides an index out of range from
   * the type checker.
   */
  index: number;
  bottom: number;
  onTurn: (photo: GalleryPhoto) => void;
  onOpenGrid: () => void;
};

/**
 * The least height of the bar, with the bottom padding counted in: a row of 44 above a padding of
 * 20 makes it 64.
 */
export const FOOTER = 56;

/** What can be done with the photo, and its place among the others */
export const GalleryFooter = ({ photos, index, bottom, onTurn, onOpenGrid }: Props) => {
  const t = useText();
  const photo = photos[index] as GalleryPhoto;
  const { running, isSaved, share, save } = usePhotoFile(photo);

  // Yields a spinner while its own action runs, an empty box if there is nothing to do, or else
  // the button. Both boxes are 44 wide, so the others keep their places. While either action runs,
  // all remaining buttons are disabled, those for turning too.
  const button = (icon: IconName, label: string, onPress?: () => void, isBusy = false) => {
    if (isBusy)
      return (
        <View style={styles.busy}>
          <Spinner size={20} />
        </View>
      );
    return onPress ? (
      <KitButton
        icon={icon}
        label={label}
        color={colors.black}
        disabled={!!running}
        onPress={onPress}
      />
    ) : (
      <View style={styles.busy} />
    );
  };
  // Gives no handler where there is no neighbour. At index 0 of 3 photos, `photos[-1]` is
  // undefined, so the place for going back stays empty and the counter says 1 of 3.
  const turnTo = (other?: GalleryPhoto) => other && (() => onTurn(other));

  return (
    <View style={[styles.bar, { backgroundColor: colors.white, paddingBottom: bottom }]}>
      <View style={styles.side}>
        {share ? button('Share', t('Channel.share'), share, running === 'share') : null}
        {button(
          isSaved ? 'Check' : 'DownloadArrow',
          t(isSaved ? 'common.dowloadSuccess' : 'common.download'),
          save,
          running === 'save',
        )}
      </View>
      {button('GoBack', t('Channel.olderPhoto'), turnTo(photos[index - 1]))}
      <Text aria-live="polite" style={styles.place}>
        {kitText('{{ index }} of {{ photoLength }}', {
          index: index + 1,
          photoLength: photos.length,
        })}
      </Text>
      {button('GoForward', t('Channel.newerPhoto'), turnTo(photos[index + 1]))}
      <View style={[styles.side, styles.end]}>
        {button('Grid', t('Channel.photoAndVideo'), onOpenGrid)}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    bottom: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    left: 0,
    minHeight: FOOTER,
    paddingHorizontal: 4,
    position: 'absolute',
    right: 0,
  },
  side: { flexDirection: 'row', flexShrink: 1, width: 88 },
  end: { justifyContent: 'flex-end' },
  busy: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
  place: { ...chatTexts.heading, flexShrink: 0, fontVariant: ['tabular-nums'] },
});
