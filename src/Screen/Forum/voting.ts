import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { backEnd } from '../../api/backEnd';
import type { CircleTopic, CircleTopicComment } from '../../api/records/forum';
import type { Id } from '../../api/records/values';
import { reload } from '../../api/reload';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { taskQueue } from '../../utils/taskQueue';
import { tellCircleFailure } from '../Circle/shared/tellCircleFailure';
import { changeItem } from './changeItem';
import { keyOfComment, keysOfPost } from './queries';
import { countOf } from './records';

type Voted = { id: Id; is_voted: boolean; vote_count: number };

/**
 * Changes nothing if the item already has this vote: an answer that came meanwhile may include it.
 */
const withVote =
  (is_voted: boolean) =>
  <Item extends Voted>(item: Item): Item =>
    !!item.is_voted === is_voted
      ? item
      : { ...item, is_voted, vote_count: countOf(item.vote_count) + (is_voted ? 1 : -1) };

const PAUSE = 500;

type Options = { item: Voted; keys: QueryKey[]; send: (isVoted: boolean) => Promise<unknown> };

/** Shows the vote at once, and takes it back if the request fails. */
const useVote = ({ item, keys, send }: Options) => {
  const cache = useQueryClient();
  const { isInFront } = useOwnScreen();
  const last = useRef(0);
  const [inTurn] = useState(taskQueue);
  const show = (isVoted: boolean) => {
    for (const queryKey of keys)
      cache.setQueriesData({ queryKey }, changeItem<Voted>(item.id, withVote(isVoted)));
  };
  /** Resolves once the server has answered what was asked before the vote. */
  const olderAnswers = () =>
    Promise.allSettled(
      keys.flatMap((queryKey) =>
        cache
          .getQueryCache()
          .findAll({ queryKey, fetchStatus: 'fetching' })
          .map(({ promise }) => promise),
      ),
    );

  return async () => {
    const now = Date.now();
    if (now - last.current < PAUSE) return;
    last.current = now;
    const isVoted = !item.is_voted;
    // If the doctor has tapped again meanwhile, ignore the answer to the earlier tap.
    const settle = (state: boolean) => last.current === now && show(state);
    show(isVoted);
    try {
      await inTurn(() => send(isVoted));
      settle(isVoted);
      await olderAnswers();
      settle(isVoted);
    } catch (failure) {
      settle(!isVoted);
      // Perhaps only the answer was lost.
      void reload(...keys);
      // Elsewhere he would take it for what he does there.
      if (isInFront()) tellCircleFailure(failure);
    }
  };
};

export const usePostVote = (post: CircleTopic) =>
  useVote({
    item: post,
    keys: keysOfPost(post),
    send: (isVoted) =>
      isVoted
        ? backEnd().upvoteCircleTopic({ type_able_id: post.id })
        : backEnd().downvoteCircleTopic(post.id),
  });

export const useCommentVote = (comment: CircleTopicComment) =>
  useVote({
    item: comment,
    keys: [keyOfComment(comment)],
    send: (isVoted) =>
      isVoted
        ? backEnd().upvoteCircleTopicComment({ type_able_id: comment.id })
        : backEnd().downvoteCircleTopicComment(comment.id),
  });
