import type { TopicMedia } from '../../src/api/records/topics.ts';
import { momentOf, type When } from '../clock.ts';
import { addComment, addTopic, doctorsOf, type TopicRecord } from './topics.ts';

export type Writer = { doctorId: number } | { personId: number };

export type Line = [when: When, writer: Writer, content: string, medias?: TopicMedia[]];

const itemOf = ([when, writer, content, medias = []]: Line) => ({
  ...writer,
  content,
  medias,
  createdAt: momentOf(when),
});

/** A topic of the sample data with its comments, read by every doctor. */
export const talk = (
  planId: number,
  title: string | null,
  [question, ...comments]: [Line, ...Line[]],
  more: Partial<Pick<TopicRecord, 'id' | 'type' | 'attach'>> = {},
) => {
  const topic = addTopic({ planId, title, ...itemOf(question), ...more });
  for (const comment of comments) addComment(topic, itemOf(comment));
  topic.readBy = doctorsOf(topic);
  return topic;
};
