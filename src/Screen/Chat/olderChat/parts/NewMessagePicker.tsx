import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { backEnd } from '../../../../api/backEnd';
import { whyForbidden } from '../../../../api/reasonOf';
import type { Colleague } from '../../../../api/records/workspaces';
import { tellFailure } from '../../../../api/tellFailure';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../../Components/lists/PagedList';
import { PersonRow } from '../../../../Components/lists/PersonRow';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { useSession } from '../../../../session/useSession';
import { useWorkspaceId } from '../../../../session/useWorkspaceId';
import { useAppSelector } from '../../../../store/store';
import { Colors } from '../../../../utils/colors';
import { logFailure } from '../../../../utils/logFailure';
import { onBackPress } from '../../../../utils/onBackPress';
import { tell } from '../../../../utils/tell';
import { useSearchText } from '../../../../utils/useSearchText';
import { useWorkspaceMembers } from '../../../Workspace/queries';
import { hasConversation } from '../records';

const PAUSE = 300;

/** The colleagues to whom the doctor hasn't written yet */
const useNewColleagues = (search: string) => {
  const wsID = useWorkspaceId();
  const direct = useAppSelector((state) => state.chatReducer.listChat.direct);
  const self = useSession()?.userID;
  const pages = useWorkspaceMembers(wsID ?? undefined, search);
  const rows = useMemo(() => {
    if (!wsID) return [];
    return pages.rows?.filter(
      ({ doctor: { user } }) => !user || (user.id !== self && !hasConversation(direct, user.id)),
    );
  }, [wsID, pages.rows, direct, self]);
  return { ...pages, rows };
};

/** Begins a conversation with a colleague of the workspace. */
export const NewMessagePicker = ({ onClose }: { onClose: () => void }) => {
  const t = useText();
  const [text, setText] = useState('');
  const [isBusy, setBusy] = useState(false);
  const screen = useOwnScreen();
  const colleagues = useNewColleagues(useSearchText(text, PAUSE));

  useFocusEffect(useCallback(() => onBackPress(onClose), [onClose]));

  const write = async ({ name, user_id, user }: Colleague) => {
    if (!user_id || isBusy) return;
    setBusy(true);
    try {
      const { twilio_conv_id } = await backEnd().createDirectMsg(user_id);
      if (!twilio_conv_id) throw new Error('No conversation');
      screen.navigate('TwilioChatRoom', {
        channelId: twilio_conv_id,
        channelName: name,
        to_user: user,
      });
    } catch (failure) {
      logFailure('New conversation', failure);
      tellFailure(failure, () =>
        tell(whyForbidden(failure) || t('common.unknownErrorMessage'), { at: 'bottom' }),
      );
    } finally {
      setBusy(false);
    }
  };

  return (
    <>
      <HeaderCustom showBack title={t('WorkspaceChatList.newMessage')} onBackPressed={onClose} />
      <View style={styles.to}>
        <TranslatedText tx="WorkspaceChatList.sendTo" style={styles.label} />
        <TextInput
          autoFocus
          aria-label={t('WorkspaceChatList.enterName')}
          placeholder={t('WorkspaceChatList.enterName')}
          placeholderTextColor={Colors.black_3}
          value={text}
          onChangeText={setText}
          style={styles.input}
        />
      </View>
      <PagedList
        pages={colleagues}
        header={
          colleagues.rows?.length ? (
            <TranslatedText tx="WorkspaceChatList.suggestion" style={styles.heading} />
          ) : undefined
        }
        emptyLabel={t('WorkspaceChatList.noResult')}
        renderRow={({ doctor }) => (
          <PersonRow
            avatar={doctor.user?.avatar}
            name={doctor.name}
            onPress={doctor.user_id ? () => write(doctor) : undefined}
            style={!doctor.user_id && styles.away}
          />
        )}
      />
      {isBusy ? <LoadingOverlay /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  to: {
    alignItems: 'center',
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
  },
  label: { ...textStyles.reading, color: Colors.gray_500 },
  input: { ...textStyles.field, flex: 1, minHeight: 48 },
  heading: { ...textStyles.strong, color: Colors.gray_500, padding: 16 },
  /** For colleagues without an account */
  away: { opacity: 0.5 },
});
