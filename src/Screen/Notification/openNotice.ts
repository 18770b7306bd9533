import type { Notice } from '../../api/records/notices';
import { navigate } from '../../navigation/navigationService';
import { noticeRoute } from '../../navigation/noticeKinds';

/** Opens the screen that a listed notice is about. */
export const openNotice = (notice: Notice) => {
  const route = noticeRoute(notice.type, notice);
  if (route) navigate(route.name, route.params);
};
