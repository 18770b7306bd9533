/*
 * Shows the colleagues of the current workspace as a searchable, paged list, with a row above it
 * that leads to the choice of another workspace. The header's text goes into `search`, which is
 * handed to the colleagues query. Each row can open a chat or start a call; both address the
 * doctor by `user_id`, while the list is keyed by the doctor's `id`. Without a workspace id, an
 * empty notice replaces the list.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { EmptyList } from '../../Components/lists/EmptyList';
import { PagedList } from '../../Components/lists/PagedList';
import { PressableRow } from '../../Components/lists/PressableRow';
import { textStyles } from '../../Components/texts/textStyles';
import { LocationIcon } from '../../Image/LocationIcon';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { callDoctor } from '../../session/calls/callAccount';
import { useWorkspaceId } from '../../session/useWorkspaceId';
import { Colors } from '../../utils/colors';
import { ColleagueRow, nameOf } from './parts/ColleagueRow';
import { useColleagues, useCurrentWorkspace } from './queries';
import { useDirectChat } from './shared/useDirectChat';

/** The doctor's colleagues in the workspace that he is in. */
export default function Colleagues() {
  const t = useText();
  const [search, setSearch] = useState('');
  const wsID = useWorkspaceId();
  const { data: workspace, isFetchedAfterMount } = useCurrentWorkspace();
  const colleagues = useColleagues(search);
  // `isBusy` covers the whole screen, so that no second chat is opened while one is on its way.
  const { openDirectChat, isBusy } = useDirectChat();

  const screen = useOwnScreen();
  // `null` is the answer that there is no workspace, `undefined` only that none has come yet. A
  // `null` cached from an earlier visit doesn't count until a fetch has finished since this screen
  // was mounted.
  const isGone = isFetchedAfterMount && workspace === null;
  // Navigation is a side effect and can't run during render. Depending on `isGone` keeps ordinary
  // renders, such as those while typing a search, from repeating it.
  useEffect(() => {
    if (isGone) screen.goBack();
  }, [isGone, screen]);

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showSearch
        title={t('DoctorGroupScreen.title')}
        onTextChange={setSearch}
      />
      <PressableRow
        aria-label={`${t('WorkspaceListingScreen.title')} ${workspace?.name ?? ''}`}
        onPress={() => screen.navigate('WorkspaceListingScreen')}
        style={styles.workspace}
      >
        <LocationIcon />
        <Text numberOfLines={1} style={styles.workspaceName}>
          {workspace?.name || t('WorkspaceListingScreen.title')}
        </Text>
      </PressableRow>
      {wsID ? (
        <PagedList
          pages={colleagues}
          keyOf={({ doctor }) => doctor.id}
          renderRow={({ doctor }) => (
            <ColleagueRow
              doctor={doctor}
              onChat={() => openDirectChat(doctor.user_id, nameOf(doctor))}
              onCall={() =>
                callDoctor({
                  id: doctor.user_id,
                  name: nameOf(doctor),
                  avatar: doctor.user?.avatar,
                })
              }
            />
          )}
          emptyLabel={t('DoctorGroupScreen.empty')}
        />
      ) : (
        <EmptyList label={t('DoctorGroupScreen.empty')} />
      )}
      {isBusy ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  workspace: { backgroundColor: Colors.primary_50 },
  workspaceName: { ...textStyles.link, flex: 1 },
});
