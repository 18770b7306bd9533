/*
 * Draws the bar at the foot of the page, with the join button only when the caller passes onJoin.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { Colors } from '../../../utils/colors';

/** Only the appointment's own doctor can join; for others the bar stays empty. */
export const JoinBar = ({ onJoin }: { onJoin?: () => void }) => {
  const { bottom } = useSafeAreaInsets();
  // The negative margin offsets the inset in the padding. With an inset of 34 they are -34 and 46:
  // the white reaches 34 lower, while the button keeps 12 above the inset.
  return (
    <View style={[styles.bar, { marginBottom: -bottom, paddingBottom: 12 + bottom }]}>
      {onJoin ? (
        <PrimaryButton
          tx="TelemedicineDetailScreen.joinCall"
          onPress={onJoin}
          customStyle={styles.button}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderTopColor: Colors.gray_300,
    borderTopWidth: 1,
    minHeight: 72,
    paddingHorizontal: 16,
    paddingTop: 12,
  },
  button: { alignSelf: 'center', backgroundColor: Colors.blue_570, width: '48%' },
});
