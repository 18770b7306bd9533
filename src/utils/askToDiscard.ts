import { translate } from '../i18n/i18n';
import type { TextKey } from '../i18n/textKey';
import { alert } from './alert';

/** Leaving doesn't take back what is on its way to the server. */
const ways = {
  'common.unsaved': 'common.discard',
  'common.stillSaving': 'common.leave',
  'Channel.correctionUnsent': 'common.discard',
} satisfies Partial<Record<TextKey, TextKey>>;

/** Asks before entries that aren't saved are given up. Returns what takes the question back. */
export const askToDiscard = (
  discard: () => void,
  question: keyof typeof ways = 'common.unsaved',
  stay?: () => void,
) =>
  alert(translate('common.alert'), translate(question), [
    { text: translate('common.stay'), style: 'cancel', onPress: stay },
    { text: translate(ways[question]), style: 'destructive', onPress: discard },
  ]);
