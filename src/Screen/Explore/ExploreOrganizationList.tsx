/*
 * Lists organisations as cards that can be searched. The header's text reaches the query through
 * `useKeyword` after a pause, and each card opens the members of its organisation by itself, so
 * this screen doesn't navigate.
 */
import { useText } from '../../i18n/useText';
import { ExploreList } from './parts/ExploreList';
import { OrganizationCard } from './parts/OrganizationCard';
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
      renderRow={(organisation) => <OrganizationCard item={organisation} />}
    />
  );
}
