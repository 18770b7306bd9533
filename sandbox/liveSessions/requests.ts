import { onCircleRemoved } from '../circles/circles.ts';
import { rightsIn } from '../circles/rights.ts';
import { pageOf, type Requests } from '../router.ts';
import './samples.ts';
import { sessions, sessionsIn, viewOfSession } from './sessions.ts';

onCircleRemoved((circleId) => {
  for (const session of sessionsIn(circleId)) sessions.remove(session);
});

export const liveSessionRequests: Requests = {
  'GET api/go/circle/schedule/list': ({ account, query }) => {
    const circleId = Number(query.get('circle_id'));
    if (!rightsIn(circleId, account.id).isMember) return { error: 'Not a member of this circle' };
    const from = Number(query.get('from_date'));
    const to = Number(query.get('to_date')) || Number.POSITIVE_INFINITY;
    const found = sessionsIn(circleId).filter(
      ({ schedule_date }) => schedule_date >= from && schedule_date <= to,
    );
    return pageOf(found.map(viewOfSession(account.id)), query);
  },
};
