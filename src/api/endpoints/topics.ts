/*
 * Adds the calls for topics and their comments to a request class, covering two services side by
 * side. The older one takes new topics and comments as forms with `FORM_HEADERS` and names the
 * topic in the address; the newer one, under `api/go/core`, takes plain objects. Their replies are
 * typed with different records, `DoctorTopic` and `CoreTopic`, so a screen has to stay with the
 * methods that match the record it shows.
 */
import { FORM_HEADERS } from '../../utils/files/formData';
import type { RequestClass } from '../BaseRequest';
import type { PaginatorQuery } from '../records/paging';
import type { Answer, HttpReply, Paginator, Params } from '../records/reply';
import type {
  CoreTopic,
  CoreTopicBody,
  DoctorTopic,
  DoctorTopicComment,
  TopicMedia,
} from '../records/topics';
import type { GivenId } from '../records/values';
import { path } from './path';

/** What doctors and patients discuss, in two services that know each other's topics. */
export const topicEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getTopic(params: PaginatorQuery & { person_id: GivenId }) {
      return this.get<Answer<Paginator<DoctorTopic>>>('api/doctor/topics', params);
    }

    /**
     * `types` is an array, so one call can ask for several kinds of topic.
     */
    getCareplanTopics(
      personDiseaseId: GivenId,
      params: PaginatorQuery & { types: DoctorTopic['type'][] },
    ) {
      return this.get<Answer<Paginator<DoctorTopic>>>(
        path`api/doctor/person-diseases/${personDiseaseId}/topics`,
        params,
      );
    }

    getTopicDetail(topicId: GivenId, params?: Params) {
      return this.get<Answer<DoctorTopic>>(path`api/doctor/topics/${topicId}/show`, params);
    }

    /**
     * Another name for `getTopicDetail`. It calls through `this`, so a subclass that overrides
     * that method changes this one as well.
     */
    getHistoryTopic(topicId: GivenId, params?: Params) {
      return this.getTopicDetail(topicId, params);
    }

    getTopicComments(topicId: GivenId, params: PaginatorQuery) {
      return this.get<Answer<Paginator<DoctorTopicComment>>>(
        path`api/doctor/topic/${topicId}/comments`,
        params,
      );
    }

    /** The files of the topic and of its comments. */
    getTopicMedias(topicId: GivenId, params?: Params) {
      return this.get<Answer<TopicMedia[]>>(path`api/auth/v3/topics/${topicId}/medias`, params);
    }

    getCommentDetail(commentId: number, params?: Params) {
      return this.get<Answer<DoctorTopicComment>>(path`api/auth/comment/${commentId}/show`, params);
    }

    /**
     * Stands to `getCommentDetail` as `getHistoryTopic` does to `getTopicDetail`: same request,
     * same reply.
     */
    getHistoryCommentTopic(commentId: number, params?: Params) {
      return this.getCommentDetail(commentId, params);
    }

    /** `body` holds `content` and any number of `files[]` and `images[]`. */
    createTopic(
      personDiseaseId: GivenId,
      body: FormData,
      headers: Record<string, string> = FORM_HEADERS,
    ) {
      // Headers given by the caller replace `FORM_HEADERS` as a whole and aren't merged with them,
      // so a caller who adds one header must repeat the form's own. Leaving the argument out, or
      // passing undefined, brings the default back.
      return this.post<Answer<DoctorTopic>>(
        path`api/doctor/person-diseases/${personDiseaseId}/topics/create`,
        body,
        headers,
      );
    }

    /** Takes the same form, but after the headers. */
    addComment(topicId: GivenId, headers: Record<string, string>, body: FormData) {
      // The order turns here: the method takes headers before body, `post` wants body before
      // headers. There is no default either, so the caller has to supply the form's headers.
      return this.post<Answer<unknown>>(
        path`api/doctor/topic/${topicId}/comments/create`,
        body,
        headers,
      );
    }

    /**
     * The headers are fixed, so unlike in `createTopic` a caller can't change them.
     */
    updateTopic(topicId: GivenId, body: FormData) {
      return this.post<Answer<unknown>>(
        path`api/doctor/topic/${topicId}/update`,
        body,
        FORM_HEADERS,
      );
    }

    updateComment(commentId: number, body: FormData) {
      return this.post<Answer<unknown>>(
        path`api/doctor/comment/${commentId}/update`,
        body,
        FORM_HEADERS,
      );
    }

    /**
     * `undefined` keeps the headers' place so that `false` arrives as the fourth argument.
     */
    readTopic(topicId: GivenId, body?: object) {
      return this.post<Answer<unknown>>(
        path`api/doctor/topic/${topicId}/read`,
        body,
        undefined,
        false,
      );
    }

    // The newer service

    /** Topics of all the doctor's care plans, last activity first. */
    getListTopicUsers(params: PaginatorQuery) {
      // The rows lie two levels down, in `data.data`, with `meta` beside them. A further page
      // exists while `page` is below `last_page`: 1 of 2 leaves one, 2 of 2 none.
      return this.get<
        HttpReply<{ data: { data: CoreTopic[]; meta: { page: number; last_page: number } } }>
      >('api/go/core/topic/list', params);
    }

    /**
     * One `data` level less than in `getListTopicUsers`, so the two replies can't share the same
     * unwrapping.
     */
    getInfoTopic(topicId: GivenId, params?: Params) {
      return this.get<HttpReply<{ data: CoreTopic }>>(path`api/go/core/topic/${topicId}`, params);
    }

    postCreateTopic(body: CoreTopicBody) {
      return this.post<HttpReply<{ data: CoreTopic }>>('api/go/core/topic', body);
    }

    /**
     * The key is `topicID` with capitals here, while `postTopicMarkread` has `topicid`. Keys are
     * case-sensitive, so a body built for one doesn't fit the other.
     */
    postCreateTopicComment(body: { topicID: GivenId; title: string; content: string }) {
      return this.post<HttpReply<unknown>>('api/go/core/topicComment', body);
    }

    /** `topicid` is written small here. */
    postTopicMarkread(body: { topicid: GivenId }) {
      // The topic is named in the body, where `readTopic` of the older service has it in the
      // address.
      return this.post<HttpReply<unknown>>('api/go/core/topic/markread', body);
    }
  };
