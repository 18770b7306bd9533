/*
 * Lists the members of the circle that the route names, with a search by keyword. Each row is
 * drawn from the member's `user`; if that is missing, `MemberRow` gets an empty object and renders
 * nothing.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ExploreList } from './parts/ExploreList';
import { MemberRow } from './parts/MemberRow';
import { useKeyword } from './parts/useKeyword';
import { useExploreCircleMembers } from './queries';
import type { ExploreParams } from './routes';

export default function ExploreMemberOfCircle() {
  const { circle_id, circle_name } =
    useRoute<RouteProp<ExploreParams, 'ExploreMemberOfCircle'>>().params;
  // The search waits 250 milliseconds here, a little less than the usual 300.
  const [keyword, onTextChange] = useKeyword(250);
  return (
    <ExploreList
      title={circle_name}
      onTextChange={onTextChange}
      pages={useExploreCircleMembers(circle_id, keyword)}
      keyOf={({ id }) => id}
      renderRow={({ user }) => <MemberRow item={user ?? {}} />}
    />
  );
}
