/*
 * Shows a workspace as a `PlaceCard` and opens its members through the shared `navigate` function,
 * with the whole record as the parameter.
 */
import type { Workspace } from '../../../api/records/workspaces';
import { navigate } from '../../../navigation/navigationService';
import { PlaceCard } from './PlaceCard';

export const WorkspaceRenderItem = ({ item }: { item: Workspace }) => (
  <PlaceCard
    picture={item.avatar}
    name={item.name}
    address={item.desc_full}
    onPress={() => navigate('ExploreMemberOfWorkspace', { WorkspaceItem: item })}
  />
);
