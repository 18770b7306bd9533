/*
 * Keeps the composer's suggestions in step with the text at the caret, and swaps the typed trigger
 * for the one chosen. Both hooks work on the same composer store: the first writes `suggestions`
 * after a pause in typing, the second checks them against the current text before it replaces
 * anything.
 */
import { useEffect } from 'react';
import { useClient } from '../root/ChatContext';
import { findSuggestions, type Suggestion } from './findSuggestions';
import { findTrigger, replaceToken } from './findTrigger';
import { useComposerState, useMessageInputContext } from './MessageInputContext';
import { mentionOf } from './mentionOf';

const PAUSE = 100;

/** Looks for people and emoji to suggest, whenever the text has changed. */
export const useSuggestions = () => {
  const { channel, composer } = useMessageInputContext();
  const { userID } = useClient();
  const text = useComposerState((state) => state.text);

  useEffect(() => {
    // Clearing the timer can't stop a search already under way; this flag keeps its late answer
    // from overwriting that for newer text.
    let isCurrent = true;
    const suggest = async () => {
      const trigger = findTrigger(text, composer.store.getState().caret);
      const items = trigger ? await findSuggestions(channel, trigger, userID) : [];
      // Without a trigger this stores a falsy value, which clears the former suggestions.
      if (isCurrent) composer.store.setState({ suggestions: trigger && { trigger, items } });
    };
    const timer = setTimeout(suggest, PAUSE);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [channel, composer, userID, text]);
};

/** Puts the chosen one into the text, unless that has gone on meanwhile; tells whether it did. */
export const useChooseSuggestion = () => {
  const { composer } = useMessageInputContext();
  return (chosen: Suggestion) => {
    const { text, caret, mentionedUsers, suggestions } = composer.store.getState();
    const trigger = findTrigger(text, caret);
    // With suggestions found for "la" and "lan" typed by now, the queries differ and the text
    // stays as it is.
    if (!trigger || trigger.query !== suggestions?.trigger.query) return false;
    const isUser = 'id' in chosen;
    const output = isUser ? mentionOf(chosen) : 'unicode' in chosen && chosen.unicode;
    const next = replaceToken(text, caret, trigger, output || '');
    composer.store.setState({
      ...next,
      next,
      mentionedUsers: isUser ? [...mentionedUsers, chosen] : mentionedUsers,
      suggestions: undefined,
    });
    return true;
  };
};
