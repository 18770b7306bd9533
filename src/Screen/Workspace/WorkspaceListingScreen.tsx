import { FlatList, RefreshControl, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Workspace } from '../../api/records/workspaces';
import { PrimaryButton } from '../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { BackHeader } from '../../Components/headers/BackHeader';
import { EmptyList } from '../../Components/lists/EmptyList';
import { LoadFailed } from '../../Components/lists/LoadFailed';
import { NoConnectionView } from '../../Components/lists/NoConnectionView';
import { useText } from '../../i18n/useText';
import { goBack } from '../../navigation/navigationService';
import { useAppSelector } from '../../store/store';
import { Colors, getColor } from '../../utils/colors';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { showAlert } from '../../utils/showAlert';
import { WorkspaceRow } from './parts/WorkspaceRow';
import { useSwitchWorkspace, useWorkspaces } from './queries';

export default function WorkspaceListingScreen() {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const wsID = useAppSelector((state) => state.WorkspaceReducer.wsID);
  const { data, error, isLoading, isRefetching, refetch } = useWorkspaces();
  const { mutate: switchTo } = useSwitchWorkspace();

  const Failure = isNetworkFailure(error) ? NoConnectionView : LoadFailed;
  const reload = () => void refetch();
  const choose = (workspace: Workspace) =>
    switchTo(workspace, { onError: () => showAlert('WorkspaceListingScreen.switchFailed') });

  return (
    <ScreenFrame style={styles.screen}>
      <BackHeader iconRight goback={goBack} title={t('WorkspaceListingScreen.title')} />
      <View style={styles.page}>
        {data || isLoading ? (
          <FlatList
            data={data}
            extraData={wsID}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => (
              <WorkspaceRow
                workspace={item}
                isCurrent={item.id === wsID}
                onPress={() => choose(item)}
              />
            )}
            refreshControl={<RefreshControl refreshing={isRefetching} onRefresh={reload} />}
            ListEmptyComponent={isLoading ? undefined : <EmptyList />}
            contentContainerStyle={styles.list}
          />
        ) : (
          <Failure onReload={reload} />
        )}
      </View>
      <View style={[styles.footer, { paddingBottom: bottom + 16 }]}>
        <PrimaryButton text="Xác nhận" onPress={goBack} />
      </View>
      {isLoading ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: getColor('main-color') },
  page: { backgroundColor: getColor('screen-backround'), flex: 1 },
  list: { gap: 12, padding: 16 },
  footer: { backgroundColor: Colors.white, paddingHorizontal: 16, paddingTop: 16 },
});
