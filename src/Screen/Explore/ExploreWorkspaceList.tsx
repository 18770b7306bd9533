/*
 * Lists workspaces as cards that can be searched; each card opens its own members. `NoWorkspaces`
 * is offered for an empty list only while there is no keyword. A search without a match leaves the
 * choice to the list, since it doesn't mean that there are no workspaces.
 */
import { useText } from '../../i18n/useText';
import { NoWorkspaces } from '../Workspace/shared/NoWorkspaces';
import { ExploreList } from './parts/ExploreList';
import { useKeyword } from './parts/useKeyword';
import { WorkspaceCard } from './parts/WorkspaceCard';
import { useExploreWorkspaces } from './queries';

export default function ExploreWorkspaceList() {
  const t = useText();
  const [keyword, onTextChange] = useKeyword();
  return (
    <ExploreList
      hasCards
      title={t('WorkspaceScreen.exploreWorkspace.listTitle')}
      onTextChange={onTextChange}
      pages={useExploreWorkspaces(keyword)}
      keyOf={({ id }) => id}
      renderRow={(workspace) => <WorkspaceCard item={workspace} />}
      emptyComponent={keyword ? undefined : <NoWorkspaces />}
    />
  );
}
