import { useText } from '../../i18n/useText';
import { ExploreList } from './parts/ExploreList';
import { OrganizationRenderItem } from './parts/OrganizationRenderItem';
import { useKeyword } from './parts/useKeyword';
import { useOrganisations } from './queries';

export default function ExploreOrganizationList() {
  const t = useText();
  const [keyword, onTextChange] = useKeyword();
  return (
    <ExploreList
      hasCards
      title={t('WorkspaceScreen.exploreOrganization.listTitle')}
      onTextChange={onTextChange}
      pages={useOrganisations(keyword)}
      keyOf={({ id }) => id}
      renderRow={(organisation) => <OrganizationRenderItem item={organisation} />}
    />
  );
}
