/*
 * Lists the members of one organisation, with a search by keyword. Id and title both come with the
 * route, so the header has its title before anything is loaded. The query has already turned the
 * members into the form that `MemberRow` takes.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ExploreList } from './parts/ExploreList';
import { MemberRow } from './parts/MemberRow';
import { useKeyword } from './parts/useKeyword';
import { useOrganisationMembers } from './queries';
import type { ExploreParams } from './routes';

export default function ExploreMemberOfOrganization() {
  // `OrganizationCard` fills these in: `OID` is the organisation's id and `title` its name.
  const { OID, title } = useRoute<RouteProp<ExploreParams, 'ExploreMemberOfOrganization'>>().params;
  const [keyword, onTextChange] = useKeyword(250);
  return (
    <ExploreList
      title={title}
      onTextChange={onTextChange}
      pages={useOrganisationMembers(OID, keyword)}
      keyOf={({ doctor }) => doctor.id}
      renderRow={(member) => <MemberRow item={member} />}
    />
  );
}
