/*
 * Offers a list of radio rows: the original sound first, then one row for each cabin. The peers
 * decide which cabins can be chosen. The sheet keeps no choice itself; it passes the choice to
 * `onChoose` and shows what comes back as `current`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import type { Peer } from '../../../../platform/videoRooms/records';
import { Colors } from '../../../../utils/colors';
import { type Cabin, cabins, isSilent, roleText, voicesOf } from '../people';

type Props = {
  visible: boolean;
  onClose: () => void;
  peers: readonly Peer[];
  /**
   * `undefined` is a choice of its own and stands for the original sound, here as well as in
   * `onChoose`. With no cabin set, the first row is therefore the checked one.
   */
  current?: Cabin;
  onChoose: (cabin?: Cabin) => void;
};

/** Whom the doctor listens to: the speakers themselves, or an interpreter who is there. */
export const CabinSheet = ({ visible, onClose, peers, current, onChoose }: Props) => {
  const t = useText();
  return (
    <BottomSheet
      hasTitle
      visible={visible}
      onClose={onClose}
      label={t('VideoConference.selectCompilation')}
    >
      {[undefined, ...cabins].map((cabin) => {
        // A cabin without voices is dimmed and can't be pressed, while the original sound is never
        // empty. If the last interpreter leaves the current cabin, its row stays checked, and the
        // doctor can still switch to another. The hint about silence is only for cabins that have
        // somebody in them, so that nobody there and nobody speaking look different.
        const isEmpty = !!cabin && voicesOf(cabin, peers).length === 0;
        return (
          <PressableRow
            key={cabin ?? 'original'}
            role="radio"
            aria-checked={cabin === current}
            disabled={isEmpty}
            onPress={() => {
              // The sheet closes with any press, also on the row that is already checked;
              // `onChoose` then receives the same cabin again.
              onClose();
              onChoose(cabin);
            }}
            style={cabin === current && styles.current}
          >
            <Image source={Images.headphones} style={[styles.picture, isEmpty && styles.empty]} />
            <View style={styles.texts}>
              <Text style={[textStyles.heading, isEmpty && styles.empty]}>
                {t(cabin ? roleText(cabin) : 'VideoConference.disableCompilation')}
              </Text>
              {cabin && !isEmpty && isSilent(cabin, peers) ? (
                <TranslatedText tx="VideoConference.cabinSilent" style={textStyles.quiet} />
              ) : null}
            </View>
          </PressableRow>
        );
      })}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  current: { backgroundColor: Colors.blue_140 },
  picture: { height: 24, width: 24 },
  texts: { flex: 1 },
  empty: { opacity: 0.35 },
});
