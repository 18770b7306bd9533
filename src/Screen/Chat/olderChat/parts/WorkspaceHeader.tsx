/*
 * Shows the name of the current workspace as a button to the list of workspaces, next to a round
 * button that switches to the encrypted chats. The name comes from useCurrentWorkspace, with a
 * translated placeholder when there is none. Switching writes the mode both to the phone's storage
 * and to the store before it navigates.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { setChatMode } from '../../../../store/actions';
import { useAppDispatch } from '../../../../store/store';
import { Colors } from '../../../../utils/colors';
import { useCurrentWorkspace } from '../../../Workspace/queries';
import { RoundButton } from '../../parts/RoundButton';

const ENCRYPTED_CHAT = 2;

/** Where the doctor works now, and the ways to his other workspaces and to the encrypted chats. */
export const WorkspaceHeader = () => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const dispatch = useAppDispatch();
  const { data: workspace, isLoadingError } = useCurrentWorkspace();
  // isLoadingError is true when the first load failed and there is no data. The other placeholder
  // serves while loading and for a workspace without a name.
  const placeholder = isLoadingError
    ? 'AppointmentEditScreen.workspace'
    : 'WorkspaceChatList.noWorkspaceName';

  const openEncryptedChat = () => {
    // AsyncStorage keeps strings, so 2 is stored as '2'. The write isn't awaited, and the screen
    // changes without waiting for it.
    void AsyncStorage.setItem('mode', String(ENCRYPTED_CHAT));
    // Set before navigating, so the store already holds the new mode when ChatScreen is opened.
    dispatch(setChatMode(ENCRYPTED_CHAT));
    navigate('ChatScreen');
  };

  // tx is left undefined when there is a name, so the name isn't taken for a text to translate.
  return (
    <View style={styles.bar}>
      <Pressable
        role="button"
        onPress={() => navigate('WorkspaceListingScreen')}
        style={styles.workspace}
      >
        <Image source={Images.WSDEFAULT} style={styles.picture} />
        <TranslatedText
          numberOfLines={1}
          tx={workspace?.name ? undefined : placeholder}
          text={workspace?.name}
          style={styles.name}
        />
        <Image source={Images.ARROW_RIGHT} resizeMode="contain" style={styles.arrow} />
      </Pressable>
      <RoundButton label={t('Channel.accessNewVersion')} onPress={openEncryptedChat}>
        <Image source={require('../../../../Image/switch.png')} style={styles.switch} />
      </RoundButton>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: 12,
    height: 60,
    paddingHorizontal: 16,
  },
  workspace: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 8, minHeight: 44 },
  picture: { height: 28, width: 28 },
  name: { ...textStyles.heading, flexShrink: 1 },
  arrow: { height: 14, width: 14 },
  switch: { height: 23, width: 23 },
});
