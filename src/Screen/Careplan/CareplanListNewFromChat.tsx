/*
 * Takes the patient's id from the route and hands it to `useCareplans` together with the keyword.
 * Unlike `CareplanListNew`, it shows a way back and has no button to create a plan.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { CareplanList } from './parts/CareplanList';
import { useCareplans } from './queries';
import type { CareplanParams } from './routes';
import { useListSearch } from './useListSearch';

/** The care plans of the patient whom a chat is about. */
export default function CareplanListNewFromChat() {
  const { params } = useRoute<RouteProp<CareplanParams, 'CareplanListNewFromChat'>>();
  const search = useListSearch();
  return (
    <CareplanList showBack plans={useCareplans(search.keyword, params.person_id)} search={search} />
  );
}
