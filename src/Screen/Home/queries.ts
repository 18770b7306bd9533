import { useQuery } from '@tanstack/react-query';
import { dataOf, request } from '../../api/request';

/** Whether notices have come since the doctor last opened the list. */
export const useHasUnreadNotices = () => {
  const { data } = useQuery({
    queryKey: ['unread-notices'],
    queryFn: async () => dataOf(await request().getUnreadCount()),
  });
  return (data?.count ?? 0) > 0;
};
