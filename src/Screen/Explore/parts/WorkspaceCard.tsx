/*
 * Shows a workspace as a `PlaceCard`, with `desc_full` in the place of the address. A press hands
 * the whole record to the next screen, which reads the id and the name from it.
 */
import type { Workspace } from '../../../api/records/workspaces';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { PlaceCard } from './PlaceCard';

export const WorkspaceCard = ({ item }: { item: Workspace }) => {
  const { navigate } = useOwnScreen();
  return (
    <PlaceCard
      picture={item.avatar}
      name={item.name}
      address={item.desc_full}
      onPress={() => navigate('ExploreMemberOfWorkspace', { WorkspaceItem: item })}
    />
  );
};
