/*
 * Lets the doctor search the members of the current workspace and tap one to start a direct chat.
 * The typed text goes through useSearchText into the member query, whose rows are narrowed to
 * leave out the doctor himself. PagedList then draws them and gets the rest of the query's paging
 * state unchanged. A tap calls openDirectChat, and an overlay covers the screen while that is
 * busy.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../../Components/lists/PagedList';
import { PersonRow } from '../../../../Components/lists/PersonRow';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { useSession } from '../../../../session/useSession';
import { useWorkspaceId } from '../../../../session/useWorkspaceId';
import { Colors } from '../../../../utils/colors';
import { onBackPress } from '../../../../utils/onBackPress';
import { useSearchText } from '../../../../utils/useSearchText';
import { useWorkspaceMembers } from '../../../Workspace/queries';
import { useDirectChat } from '../../../Workspace/shared/useDirectChat';

const PAUSE = 300;

const useColleagues = (search: string) => {
  const wsID = useWorkspaceId();
  const self = useSession()?.userID;
  const pages = useWorkspaceMembers(wsID ?? undefined, search);
  const rows = useMemo(() => {
    // With no workspace chosen the list counts as empty. Rows the query doesn't have yet stay
    // undefined instead, so the two cases can be told apart.
    if (!wsID) return [];
    // A member without a user is kept, since he can't be the doctor himself. With no session, self
    // is undefined and nobody with an id is dropped.
    return pages.rows?.filter(({ doctor: { user } }) => !user || user.id !== self);
  }, [wsID, pages.rows, self]);
  // The narrowed rows must come after the spread, or those of the query would replace them.
  return { ...pages, rows };
};

/** Opens the encrypted chat with a colleague of the workspace. */
export const NewMessagePicker = ({ onClose }: { onClose: () => void }) => {
  const t = useText();
  const [text, setText] = useState('');
  const { openDirectChat, isBusy } = useDirectChat();
  // The field shows text at once, while the query follows what useSearchText makes of it.
  const colleagues = useColleagues(useSearchText(text, PAUSE));

  // useFocusEffect runs its effect again whenever it gets a new function, so useCallback keeps the
  // same one until onClose changes. What onBackPress returns serves as the clean-up when the
  // screen loses focus.
  useFocusEffect(useCallback(() => onBackPress(onClose), [onClose]));

  // A colleague without a user_id is still listed, but faded and without onPress, as there is no
  // one to open a chat with.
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
            onPress={doctor.user_id ? () => openDirectChat(doctor.user_id, doctor.name) : undefined}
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
