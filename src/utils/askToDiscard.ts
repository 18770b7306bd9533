import { translate } from '../i18n/i18n';
import type { TextKey } from '../i18n/textKey';
import { alert } from './alert';

/**
 * The label of the button for each question. What was sent says "leave", not "discard", since leaving
 * doesn't take it back.
 */
const ways = {
  'common.unsaved': 'common.discard',
  'common.maybeSaved': 'common.leave',
  'Channel.correctionUnsent': 'common.discard',
} satisfies Partial<Record<TextKey, TextKey>>;

/** Asks before unsaved entries are dropped. Returns a function that closes the question. */
export const askToDiscard = (
  discard: () => void,
  question: keyof typeof ways = 'common.unsaved',
  stay?: () => void,
) =>
  alert(translate('common.alert'), translate(question), [
    { text: translate('common.stay'), style: 'cancel', onPress: stay },
    { text: translate(ways[question]), style: 'destructive', onPress: discard },
  ]);
