/*
 * Lists the doctor's workspaces as a radio group and switches between them. A press on a row
 * starts the switch at once, and the mark of the current one comes from the session's workspace
 * id, not from a state of this screen. The button at the bottom therefore has nothing to save:
 * like the header's arrow, it only goes back.
 */
import { StyleSheet } from 'react-native';
import { BottomBar } from '../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../Components/buttons/PrimaryButton';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { BackHeader } from '../../Components/headers/BackHeader';
import { PagedList } from '../../Components/lists/PagedList';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useWorkspaceId } from '../../session/useWorkspaceId';
import { getColor } from '../../utils/colors';
import { WorkspaceRow } from './parts/WorkspaceRow';
import { useSwitchWorkspace, useWorkspaces } from './queries';
import { NoWorkspaces } from './shared/NoWorkspaces';

export default function WorkspaceListingScreen() {
  const { goBack } = useOwnScreen();
  const t = useText();
  const wsID = useWorkspaceId();
  const workspaces = useWorkspaces();
  // `mutate` gives no promise to wait for, so a press neither closes the list nor throws here when
  // the switch fails.
  const { mutate: switchTo } = useSwitchWorkspace();

  return (
    <ScreenFrame style={styles.screen}>
      <BackHeader iconRight goback={goBack} title={t('WorkspaceListingScreen.title')} />
      <PagedList
        pages={workspaces}
        role="radiogroup"
        emptyComponent={<NoWorkspaces />}
        renderRow={(workspace) => (
          <WorkspaceRow
            workspace={workspace}
            isCurrent={workspace.id === wsID}
            onPress={() => switchTo(workspace)}
          />
        )}
        contentStyle={styles.list}
      />
      <BottomBar>
        <PrimaryButton text="Xác nhận" onPress={goBack} />
      </BottomBar>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: getColor('screen-backround') },
  list: { paddingHorizontal: 16, paddingTop: 16 },
});
