/*
 * Shows an organisation as a `PlaceCard` and opens its members through the shared `navigate`
 * function, so it needs no hook.
 */
import type { Organisation } from '../../../api/records/workspaces';
import { navigate } from '../../../navigation/navigationService';
import { PlaceCard } from './PlaceCard';

export const OrganizationRenderItem = ({
  item: { id, name, logo, address },
}: {
  item: Organisation;
}) => (
  <PlaceCard
    picture={logo}
    name={name}
    address={address}
    onPress={() => navigate('ExploreMemberOfOrganization', { OID: id, title: name })}
  />
);
