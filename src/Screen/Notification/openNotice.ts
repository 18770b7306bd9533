import type { Notice } from '../../api/records/notices';
import type { OwnScreen } from '../../navigation/useOwnScreen';
import { noticeRoute } from './noticeKinds';

/** Opens the screen that a listed notice is about. */
export const openNotice = ({ navigate }: OwnScreen, notice: Notice) => {
  const route = noticeRoute(notice.type, notice);
  if (route) navigate(route.name, route.params);
};
