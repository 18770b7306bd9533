/*
 * Fills the window with the failure and a close button, or shows only a short notice when the
 * meeting is a card. Closing dispatches closedMeeting to the store instead of calling back to a
 * parent.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { OutlinedButton } from '../../../Components/buttons/OutlinedButton';
import type { FailureProps } from '../../../Components/frame/lazyPart';
import { LoadFailed } from '../../../Components/lists/LoadFailed';
import { CardNotice } from '../../../meeting/CardNotice';
import { updateDataMeet } from '../../../store/actions';
import { closedMeeting } from '../../../store/closedMeeting';
import { store } from '../../../store/store';
import { Colors } from '../../../utils/colors';

/**
 * isFullScreen only chooses the form. It is taken out before the rest is spread, so LoadFailed
 * gets just the failure's own props.
 */
type Props = FailureProps & { isFullScreen: boolean };

/** Replaces a meeting that can't be shown, and lets the doctor leave it. */
export const FailedMeeting = ({ isFullScreen, ...failure }: Props) =>
  isFullScreen ? (
    <SafeAreaView style={styles.screen}>
      <LoadFailed {...failure} />
      <OutlinedButton
        tx="common.close"
        onPress={() => store.dispatch(updateDataMeet(closedMeeting))}
      />
    </SafeAreaView>
  ) : (
    <CardNotice tx="Meeting.lost" />
  );

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.white, flex: 1, justifyContent: 'center', padding: 20 },
});
