import type { RequestClass } from '../BaseRequest';
import type { Notice, NoticeGroup, NoticeGroupCount, TopicPatient } from '../records/notices';
import type { Answer, Paginator, Params } from '../records/reply';

type NoticeFilter = {
  page: number;
  hide_next_appt: 1;
  sort: 'created_at';
  sort_by: 'desc';
  group_type: NoticeGroup;
};

export const noticeEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getNotifications(params: NoticeFilter) {
      return this.get<Answer<Paginator<Notice>>>('api/doctor/notifications', params);
    }

    /** Also marks the notice as read. */
    getNotification(notificationId: number, params?: Params) {
      return this.get<Answer<Notice>>(`api/doctor/notifications/${notificationId}`, params);
    }

    markAsReadAll(body?: object) {
      return this.post<Answer<unknown>>('api/doctor/notification/read-all', body);
    }

    /** Clears the badge count that the server keeps; the notices stay unread. */
    setBadge0(body?: object) {
      return this.post<Answer<unknown>>('api/doctor/notification/soft-read-all', body);
    }

    getUnreadCount(params?: Params) {
      return this.get<Answer<{ count: number }>>(
        'api/doctor/notification/soft-unread',
        params,
        false,
      );
    }

    getBadgeNotiInApp(params?: Params) {
      return this.get<Answer<NoticeGroupCount[]>>('api/doctor/notification/count-by-group', params);
    }

    getListPatient(params: { limit: number; page: number }) {
      return this.get<Answer<Paginator<TopicPatient>>>('api/doctor/patient-chats', params);
    }
  };
