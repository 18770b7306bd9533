/*
 * Lets the user search for colleagues and choose the members of a new group. The choice lives in
 * the store of groupChoice instead of this screen's state, so the list, the header and the naming
 * screen all see the same users. Colleagues changes it through toggleUser, and the header offers
 * the way on once somebody is chosen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SearchField } from '../../../Components/forms/SearchField';
import { KeyboardSpace } from '../../../Components/frame/KeyboardSpace';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { colors } from '../../../chat-kit/base/theme';
import { KitButton } from '../../../chat-kit/icons/KitButton';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { ChatUser } from '../../../platform/chat/records';
import { useSearchText } from '../../../utils/useSearchText';
import { ScreenHeader } from '../parts/ScreenHeader';
import { toggleUser, useGroupChoice, useNewChoice } from './groupChoice';
import { ChosenUsers } from './parts/ChosenUsers';
import { UserSearchResults } from './parts/UserSearchResults';
import { useGroupCandidates } from './queries';

const Colleagues = () => {
  const [text, setText] = useState('');
  // The query and the results both get this value, not the raw text, so the list is told the same
  // search that its pages belong to.
  const searchText = useSearchText(text);
  const pages = useGroupCandidates(searchText);
  const users = useGroupChoice();
  // A press on somebody already chosen takes them out again. Either way the field is emptied for
  // the next name, whereas removing through ChosenUsers leaves the text as it is.
  const choose = (user: ChatUser) => {
    toggleUser(user);
    setText('');
  };
  return (
    <KeyboardSpace style={{ flex: 1 }}>
      <SearchField text={text} onChange={setText} style={styles.search} />
      <ChosenUsers users={users} onRemove={toggleUser} />
      <UserSearchResults
        groupedAlphabetically={false}
        pages={pages}
        searchText={searchText}
        chosen={users}
        onPress={choose}
      />
    </KeyboardSpace>
  );
};

/** The first step to a new group */
export default function NewGroupChannelAddMemberScreen() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const users = useGroupChoice();
  // Empties the choice when this screen unmounts, not when it appears. The screen stays mounted
  // beneath the naming screen, so going on and coming back keeps the users, and leaving the first
  // step drops them.
  useNewChoice();
  return (
    <ScreenFrame>
      <ScreenHeader
        titleText={t('Channel.addGroupMembers')}
        RightContent={
          users.length > 0 ? (
            <KitButton
              icon="ArrowRight"
              label={t('Channel.nameGroupChat')}
              color={colors.accent_blue}
              onPress={() => navigate('NewGroupChannelAssignNameScreen')}
            />
          ) : null
        }
      />
      <Colleagues />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: 16, marginVertical: 8 } });
