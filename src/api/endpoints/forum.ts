/*
 * Adds the question-and-answer requests of a circle to a given request class: topics, bookmarks,
 * votes, comments, tags and file uploads. Reading, creating, changing and removing share an
 * address and differ by verb, with the id added below it for a single record. Bookmarks and votes
 * are set by a POST with the id in the body and taken back by a DELETE with the id in the address.
 * The addresses here start with a slash, unlike those of the other families.
 */
import { FORM_HEADERS } from '../../utils/files/formData';
import type { RequestClass } from '../BaseRequest';
import type {
  CircleTag,
  CircleTopic,
  CircleTopicBody,
  CircleTopicChange,
  CircleTopicComment,
  CircleTopicCommentBody,
  CircleTopicCommentChange,
} from '../records/forum';
import type { PagedReply, PageQuery } from '../records/paging';
import type { HttpReply, Params } from '../records/reply';
import type { GivenId } from '../records/values';
import { path } from './path';

/** Questions and answers in a circle. */
export const forumEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    /** `tag_id` and `created_by`: ids joined by ",", empty for all */
    getCircleTopicList(
      params: PageQuery & {
        circle_id: GivenId;
        keyword?: string;
        /**
         * The type has no 0, so leave the key out to list topics whether bookmarked or not.
         */
        is_bookmark?: 1;
        /**
         * A single string: tags 4 and 9 are sent as "4,9".
         */
        tag_id?: string;
        created_by?: string;
      },
    ) {
      return this.get<PagedReply<CircleTopic>>('/api/go/circle/qa/topic', params);
    }

    getCircleTopicDetail(topicId: GivenId, params?: Params) {
      return this.get<HttpReply<CircleTopic>>(path`/api/go/circle/qa/topic/${topicId}`, params);
    }

    createCircleTopic(body: CircleTopicBody) {
      return this.post<HttpReply<CircleTopic>>('/api/go/circle/qa/topic', body);
    }

    editCircleTopic(topicId: GivenId, body: CircleTopicChange) {
      // Sends a PUT with a `CircleTopicChange`, a type apart from the body for creating, so a new
      // field may have to be added to both.
      return this.put<HttpReply<CircleTopic>>(path`/api/go/circle/qa/topic/${topicId}`, body);
    }

    deleteCircleTopic(topicId: GivenId) {
      return this.delete<HttpReply<unknown>>(path`/api/go/circle/qa/topic/${topicId}`);
    }

    createBookmarkCircleTopic(body: { circle_topic_id: GivenId }) {
      // The topic's id goes under `circle_topic_id` here, but a vote names it `type_able_id`.
      // Removing a bookmark takes the same topic id, not an id of the bookmark.
      return this.post<HttpReply<unknown>>('/api/go/circle/qa/bookmark', body);
    }

    removeBookmarkCircleTopic(topicId: GivenId) {
      return this.delete<HttpReply<unknown>>(path`/api/go/circle/qa/bookmark/${topicId}`);
    }

    upvoteCircleTopic(body: { type_able_id: GivenId }) {
      return this.post<HttpReply<unknown>>('/api/go/circle/qa/vote', body);
    }

    /** Takes the doctor's vote back. */
    downvoteCircleTopic(topicId: GivenId) {
      // Removes a vote by the topic's id. It doesn't cast a vote against the topic, whatever its
      // name suggests.
      return this.delete<HttpReply<unknown>>(path`/api/go/circle/qa/vote/${topicId}`);
    }

    // Comments

    /** Comments on the post, `parent_id` being 0, or replies to a comment. */
    getCircleTopicCommentList(params: PageQuery & { circle_topic_id: GivenId; parent_id: number }) {
      // Comments and replies come from one request, told apart by `parent_id`: 0 lists the topic's
      // own comments, 15 the replies to comment 15. Loading a thread therefore takes another call
      // per opened comment.
      return this.get<PagedReply<CircleTopicComment>>('/api/go/circle/qa/comment', params);
    }

    createCircleTopicComment(body: CircleTopicCommentBody) {
      return this.post<HttpReply<CircleTopicComment>>('/api/go/circle/qa/comment', body);
    }

    editCircleTopicComment(commentId: number, body: CircleTopicCommentChange) {
      return this.put<HttpReply<CircleTopicComment>>(
        path`/api/go/circle/qa/comment/${commentId}`,
        body,
      );
    }

    deleteCircleTopicComment(commentId: number) {
      return this.delete<HttpReply<unknown>>(path`/api/go/circle/qa/comment/${commentId}`);
    }

    upvoteCircleTopicComment(body: { type_able_id: number }) {
      // The body has the same key as a vote on a topic, so the address alone says that the id is a
      // comment's. Sent to `vote`, the same number would name a topic.
      return this.post<HttpReply<unknown>>('/api/go/circle/qa/vote_comment', body);
    }

    downvoteCircleTopicComment(commentId: number) {
      return this.delete<HttpReply<unknown>>(path`/api/go/circle/qa/vote_comment/${commentId}`);
    }

    // Labels and files

    getCircleQATagList(params: PageQuery & { circle_id: GivenId; keyword?: string }) {
      return this.get<PagedReply<CircleTag>>('/api/go/circle/qa/tag', params);
    }

    createCircleQATag(body: { circle_id: GivenId; title: string }) {
      // A tag is made for one circle, so `circle_id` is required here as it is when listing them.
      return this.post<HttpReply<CircleTag>>('/api/go/circle/qa/tag', body);
    }

    /** `body` holds `file`, `FolderTarget` "circle-qa" and `IdTarget` "0". */
    uploadFile(body: FormData, headers: Record<string, string> = FORM_HEADERS) {
      // The file goes up on its own and the reply carries its `fileUrl`, so the upload has to
      // finish before anything can refer to that address. Headers passed in replace `FORM_HEADERS`
      // as a whole.
      return this.post<HttpReply<{ fileUrl: string }>>(
        '/api/go/core/files/requestUpload',
        body,
        headers,
      );
    }
  };
