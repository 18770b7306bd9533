import { useIsFocused } from '@react-navigation/native';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { pageOfPaginator, usePages } from '../../api/pages';
import type { NoticeGroup } from '../../api/records/notices';
import { dataOf, request } from '../../api/request';
import { AppUserStore } from '../../store/AppUserStore';
import { newestFirst } from './records';

// These lists change by themselves, so they are read anew whenever their screen comes to the front.

const COUNTS = ['notices', 'counts'];

/** Whether there are notices since the doctor last looked. */
export const useHasNewNotices = () => {
  const { data: count = 0 } = useQuery({
    queryKey: ['notices', 'new'],
    queryFn: async () => dataOf(await request().getUnreadCount()).count,
    enabled: useIsFocused(),
  });
  return count > 0;
};

/** How many notices of each group are unread. */
export const useNoticeCounts = () =>
  useQuery({
    queryKey: COUNTS,
    queryFn: async () => dataOf(await request().getBadgeNotiInApp()),
    enabled: useIsFocused(),
  });

export const useNotices = (group: NoticeGroup) => {
  const pages = usePages({
    queryKey: ['notices', 'list', group],
    load: async (page) =>
      pageOfPaginator(
        await request().getNotifications({
          page,
          hide_next_appt: 1,
          sort: 'created_at',
          sort_by: 'desc',
          group_type: group,
        }),
      ),
    enabled: useIsFocused(),
  });
  const rows = useMemo(() => pages.rows && newestFirst(pages.rows), [pages.rows]);
  return { ...pages, rows };
};

export const useMarkAllRead = (onDone: () => void) => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async () => dataOf(await request().markAsReadAll()),
    onSuccess: () => {
      onDone();
      AppUserStore.setNotifyBage(0);
      cache.invalidateQueries({ queryKey: COUNTS });
    },
  });
};
