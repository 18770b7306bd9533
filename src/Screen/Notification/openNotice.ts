import type { Notice } from '../../api/records/notices';
import { noticeRoute } from '../../navigation/noticeKinds';
import type { OwnScreen } from '../../navigation/useOwnScreen';

/** Opens the screen that a listed notice is about. */
export const openNotice = ({ navigate }: OwnScreen, notice: Notice) => {
  const route = noticeRoute(notice.type, notice);
  if (route) navigate(route.name, route.params);
};
