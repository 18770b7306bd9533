import type { DateTime, GivenId, Id, StoredPath } from './values';

export type CircleTag = { id: Id; title: string };

/** photo, video; `file_url` is a full address */
export type CircleTopicMedia = { file_url: string; title: string; type: 1 | 2 };

type ForumAuthor = { id: Id; name: string; avatar?: StoredPath | null };

/** A post. */
export type CircleTopic = {
  id: Id;
  circle_id: Id;
  title: string | null;
  /** Plain text or HTML */
  description: string | null;
  /** 2 hides the author. */
  is_incognito: 1 | 2;
  /** Of an anonymous post only for those who may know him. */
  user?: ForumAuthor;
  created_at: DateTime;
  circle_topic_media?: CircleTopicMedia[];
  circle_topic_tags?: { circle_tag?: CircleTag }[];
  is_voted: boolean;
  vote_count: number;
  is_bookmarked: boolean;
  /** Without replies to comments */
  comment_count: number;
};

type PostHead = { circle_id: GivenId; is_incognito: 1 | 2 };

type PostContent = {
  title: string;
  description: string;
  tags: Id[];
  media: CircleTopicMedia[];
};

export type CircleTopicBody = PostHead & Partial<PostContent>;

/** Null empties a field. */
export type CircleTopicChange = PostHead & {
  [Field in keyof PostContent]: PostContent[Field] | null;
};

export type CircleTopicComment = {
  id: Id;
  circle_topic_id: Id;
  /** The comment it replies to; 0 on the post itself */
  parent_id: Id;
  content: string;
  created_by_infor?: ForumAuthor;
  created_at: DateTime;
  circle_topic_comment_media?: CircleTopicMedia[];
  is_voted: boolean;
  vote_count: number;
  reply_count: number;
};

export type CircleTopicCommentBody = {
  circle_topic_id: GivenId;
  parent_id: Id;
  content: string;
  is_incognito: 1;
  type: 2;
  media?: CircleTopicMedia[];
};

export type CircleTopicCommentChange = {
  content: string;
  is_incognito: 1;
  type: 2;
  media: CircleTopicMedia[] | null;
};
