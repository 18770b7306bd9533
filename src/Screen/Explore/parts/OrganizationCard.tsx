/*
 * Shows an organisation as a `PlaceCard`. A press opens its members and hands over the id as `OID`
 * and the name as `title`, the names under which that screen reads them.
 */
import type { Organisation } from '../../../api/records/workspaces';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { PlaceCard } from './PlaceCard';

export const OrganizationCard = ({ item: { id, name, logo, address } }: { item: Organisation }) => {
  const { navigate } = useOwnScreen();
  return (
    <PlaceCard
      picture={logo}
      name={name}
      address={address}
      onPress={() => navigate('ExploreMemberOfOrganization', { OID: id, title: name })}
    />
  );
};
