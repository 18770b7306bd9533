/*
 * Lists the members of one workspace, with a search by keyword. The route carries the whole
 * workspace, of which only the id, for the query, and the name, for the title, are used here.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useText } from '../../i18n/useText';
import { ExploreList } from './parts/ExploreList';
import { MemberRow } from './parts/MemberRow';
import { useKeyword } from './parts/useKeyword';
import { useExploreWorkspaceMembers } from './queries';
import type { ExploreParams } from './routes';

export default function ExploreMemberOfWorkspace() {
  const t = useText();
  // The name may be empty; the title then says that there is none, in the doctor's language, as
  // the card of the workspace does.
  const { id, name } =
    useRoute<RouteProp<ExploreParams, 'ExploreMemberOfWorkspace'>>().params.WorkspaceItem;
  const [keyword, onTextChange] = useKeyword();
  return (
    <ExploreList
      title={name || t('common.noName')}
      onTextChange={onTextChange}
      pages={useExploreWorkspaceMembers(id, keyword)}
      keyOf={({ doctor }) => doctor.id}
      renderRow={(member) => <MemberRow item={member} />}
    />
  );
}
