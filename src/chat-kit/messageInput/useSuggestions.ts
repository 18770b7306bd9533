import { useEffect } from 'react';
import { findSuggestions, type Suggestion } from '../composer/findSuggestions';
import { findTrigger, replaceToken } from '../composer/findTrigger';
import { mentionOf } from '../texts/mentionOf';
import { namedIn } from '../texts/mentions';
import { useComposerState, useMessageInputContext } from './MessageInputContext';

const PAUSE = 100;

/** Looks for people and emoji to suggest, whenever the text has changed. */
export const useSuggestions = () => {
  const { channel, composer } = useMessageInputContext();
  const text = useComposerState((state) => state.text);

  useEffect(() => {
    let isCurrent = true;
    const suggest = async () => {
      const trigger = findTrigger(text, composer.store.getState().caret);
      const items = trigger ? await findSuggestions(channel, trigger) : [];
      if (isCurrent) composer.store.setState({ suggestions: trigger && { trigger, items } });
    };
    const timer = setTimeout(suggest, PAUSE);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [channel, composer, text]);
};

/** Puts the chosen one into the text, unless that has gone on since he was suggested. */
export const useChooseSuggestion = () => {
  const { composer } = useMessageInputContext();
  return (chosen: Suggestion, query = composer.store.getState().suggestions?.trigger.query) => {
    const { text, caret, mentionedUsers } = composer.store.getState();
    const trigger = findTrigger(text, caret);
    if (!trigger || trigger.query !== query) return;
    const isUser = 'id' in chosen;
    const output = isUser ? mentionOf(chosen) : 'unicode' in chosen && chosen.unicode;
    const next = replaceToken(text, caret, trigger, output || '');
    // Somebody of the same name, who was chosen before, isn't meant any more.
    const others = namedIn(replaceToken(text, caret, trigger, '').text, mentionedUsers);
    composer.store.setState({
      ...next,
      next,
      mentionedUsers: isUser ? [...others, chosen] : mentionedUsers,
      suggestions: undefined,
    });
  };
};
