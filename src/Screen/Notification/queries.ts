import { onlineManager, useMutation } from '@tanstack/react-query';
import { useMemo } from 'react';
import { backEnd } from '../../api/backEnd';
import { NEWEST_FIRST, usePages } from '../../api/pages';
import type { NoticeGroup } from '../../api/records/notices';
import type { Id } from '../../api/records/values';
import { reload, sendMark } from '../../api/reload';
import { tellFailure } from '../../api/tellFailure';
import { useScreenQuery } from '../../api/useScreenQuery';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { AppUserStore } from '../../session/AppUserStore';
import { newestFirst } from './records';

// These lists change by themselves, so they are read anew whenever their screen comes to the front.

export const NOTICES = ['notices'];
const NEW = [...NOTICES, 'new'];

/** Whether there are notices since the doctor last looked. */
export const useHasNewNotices = () => {
  const { data: count = 0 } = useScreenQuery({
    queryKey: NEW,
    queryFn: async () => (await backEnd().getUnreadCount()).count,
  });
  return count > 0;
};

/** Call this on each way to the notices: the doctor sees now what is new. */
export const clearNewNotices = () => {
  // Without a network it could only fail, and a toast about that would cover the notices.
  if (onlineManager.isOnline()) sendMark(backEnd().setBadge0(), NEW);
  AppUserStore.setNotifyBage(0);
};

/** How many notices of each group are unread. */
export const useNoticeCounts = () =>
  useScreenQuery({
    queryKey: [...NOTICES, 'counts'],
    queryFn: () => backEnd().getBadgeNotiInApp(),
  });

export const useNotices = (group: NoticeGroup) => {
  const pages = usePages({
    queryKey: [...NOTICES, 'list', group],
    load: (page) =>
      backEnd().getNotifications({
        page,
        hide_next_appt: 1,
        ...NEWEST_FIRST,
        group_type: group,
      }),
  });
  const rows = useMemo(() => pages.rows && newestFirst(pages.rows), [pages.rows]);
  return { ...pages, rows };
};

/** Reading a notice is what marks it as read on the server. */
export const markNoticeRead = (id: Id) => sendMark(backEnd().getNotification(id), NOTICES);

export const useTopicPatients = () =>
  usePages({
    queryKey: [...NOTICES, 'patients'],
    load: (page) => backEnd().getListPatient({ limit: 10, page }),
  });

export const useMarkAllRead = () => {
  const { isInFront } = useOwnScreen();
  return useMutation({
    mutationFn: () => backEnd().markAsReadAll(),
    onSuccess: () => AppUserStore.setNotifyBage(0),
    // Elsewhere he would take it for what he does there.
    onError: (failure) => isInFront() && tellFailure(failure),
    // Also after a failure: perhaps only the answer was lost.
    onSettled: () => reload(NOTICES),
  });
};
