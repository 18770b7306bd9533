/*
 * Draws the header of the chat tab and, once a workspace is chosen, a round button that opens the
 * GroupDoctor screen.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { GroupIcon } from '../../../Image/GroupIcon';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useAppSelector } from '../../../store/store';
import { Colors } from '../../../utils/colors';

/**
 * Height, width and corner radius all come from this number, 34 giving a radius of 17. The empty
 * view on the left uses the same style, so both sides change together.
 */
const SIZE = 34;

/** Leads to the colleagues in the chosen workspace. */
export const ChatTabHeader = ({ showBack }: { showBack: boolean }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The selector gives a boolean and not the id, so a switch from one workspace to another doesn't
  // by itself render the header again.
  const hasWorkspace = useAppSelector((state) => !!state.WorkspaceReducer.wsID);
  return (
    <HeaderCustom
      showBack={showBack}
      title={t('CustomTabbar.chat')}
      fontSizeTitle={24}
      customTitleStyle={styles.title}
      // As wide as the button, so that the title stays in the middle
      LeftComponents={hasWorkspace && !showBack ? <View style={styles.button} /> : null}
      RightComponents={
        hasWorkspace ? (
          <Pressable
            role="button"
            aria-label={t('DoctorGroupScreen.title')}
            hitSlop={5}
            onPress={() => navigate('GroupDoctor')}
            style={[styles.button, styles.filled]}
          >
            <GroupIcon />
          </Pressable>
        ) : null
      }
    />
  );
};

/**
 * The colour is kept apart in filled because the empty view on the left takes button alone and has
 * to stay invisible.
 */
const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  button: {
    alignItems: 'center',
    borderRadius: SIZE / 2,
    height: SIZE,
    justifyContent: 'center',
    width: SIZE,
  },
  filled: { backgroundColor: Colors.blue_primary },
});
