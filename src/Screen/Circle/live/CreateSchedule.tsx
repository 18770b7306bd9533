/*
 * Decides from the route whether SessionForm opens empty or filled. Without a schedule_id it is
 * shown at once; with one, the session is loaded first.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import type { CircleParams } from '../routes';
import { useSessionToEdit } from './queries';
import { SessionForm } from './SessionForm';

/** Plans a live session of a circle, or changes one. */
export default function CreateSchedule() {
  const t = useText();
  const { params } = useRoute<RouteProp<CircleParams, 'CreateSchedule'>>();
  const { circle_id, schedule_id } = params;
  // Stands before the first return, though a new session has nothing to load, because hooks must
  // run in the same order on each render.
  const query = useSessionToEdit(schedule_id);
  if (!schedule_id) return <SessionForm circle_id={circle_id} />;
  // SessionForm takes a missing session for a new one, so it has to wait for the data.
  if (query.data) return <SessionForm circle_id={circle_id} session={query.data} />;
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('circle.editSchedule')} />
      <Loaded query={query}>{() => <EmptyList label={t('circle.sessionGone')} />}</Loaded>
    </ScreenFrame>
  );
}
