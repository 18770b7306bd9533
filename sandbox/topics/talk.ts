import type { TopicMedia } from '../../src/api/records/topics.ts';
import { addComment, addTopic, doctorsOf, type TopicRecord } from './topics.ts';

export type Writer = { doctorId: number } | { personId: number };

export type Line = [hoursAgo: number, writer: Writer, content: string, medias?: TopicMedia[]];

const itemOf = ([hoursAgo, writer, content, medias = []]: Line) => ({
  ...writer,
  content,
  medias,
  createdAt: hoursBack(hoursAgo),
});

export const hoursBack = (hours: number) => Date.now() - hours * 3_600_000;

/** A topic of the sample data with its comments, read by every doctor. */
export const talk = (
  planId: number,
  title: string | null,
  [question, ...comments]: [Line, ...Line[]],
  more: Partial<Pick<TopicRecord, 'type' | 'attach'>> = {},
) => {
  const topic = addTopic({ planId, title, ...itemOf(question), ...more });
  for (const comment of comments) addComment(topic, itemOf(comment));
  topic.readBy = doctorsOf(topic);
  return topic;
};
