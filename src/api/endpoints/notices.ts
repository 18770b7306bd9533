/*
 * Adds the calls for a doctor's notices and their counts to a request class. Being read and being
 * counted in the badge are separate states on the server, so the methods that clear them aren't
 * interchangeable.
 */
import type { RequestClass } from '../BaseRequest';
import type { Notice, NoticeGroup, NoticeGroupCount, TopicPatient } from '../records/notices';
import type { PaginatorQuery } from '../records/paging';
import type { Answer, Paginator, Params } from '../records/reply';

export const noticeEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getNotifications(params: PaginatorQuery & { hide_next_appt: 1; group_type: NoticeGroup }) {
      return this.get<Answer<Paginator<Notice>>>('api/doctor/notifications', params);
    }

    /** Also marks the notice as read. */
    getNotification(notificationId: number, params?: Params) {
      // A `get` that changes state: loading a notice ahead of time would mark it as read before
      // anyone has seen it.
      return this.get<Answer<Notice>>(`api/doctor/notifications/${notificationId}`, params);
    }

    /**
     * Unlike `setBadge0`, this one affects the read state of the notices themselves.
     */
    markAsReadAll(body?: object) {
      return this.post<Answer<unknown>>('api/doctor/notification/read-all', body);
    }

    /** Clears the badge count that the server keeps; the notices stay unread. */
    setBadge0(body?: object) {
      return this.post<Answer<unknown>>('api/doctor/notification/soft-read-all', body);
    }

    getUnreadCount(params?: Params) {
      // `get` takes no body or headers, so the switch that `post` has in fourth place is the third
      // argument here.
      return this.get<Answer<{ count: number }>>(
        'api/doctor/notification/soft-unread',
        params,
        false,
      );
    }

    getBadgeNotiInApp(params?: Params) {
      // Gives a list of counts by group, where `getUnreadCount` gives one number.
      return this.get<Answer<NoticeGroupCount[]>>('api/doctor/notification/count-by-group', params);
    }

    getListPatient(params: PaginatorQuery) {
      return this.get<Answer<Paginator<TopicPatient>>>('api/doctor/patient-chats', params);
    }
  };
