import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { ask } from '../../utils/ask';

/** Resolves to whether the doctor's version is to be saved, or to undefined if he goes on editing. */
const wantsMine = (theirs: unknown[], news: TextKey) =>
  ask(
    translate('common.alert'),
    [translate(news), ...theirs.map((text) => `“${text || '–'}”`)].join('\n'),
    [
      { text: translate('common.continueEditing'), style: 'cancel', value: undefined },
      { text: translate('common.keepTheirs'), value: false },
      { text: translate('common.useMine'), value: true },
    ],
  );

/**
 * Shows what somebody else has saved in these `fields` while the doctor was editing them, as far as
 * it is text, below `news`. Resolves to those in which it stays, or to undefined if he wants to go on
 * editing.
 */
export const askWhoseVersion = async <Values extends object>(
  theirs: Values,
  mine: Values,
  fields: (keyof Values)[],
  news: TextKey = 'common.changedMeanwhile',
) => {
  const shown = fields.filter(
    (field) => typeof theirs[field] === 'string' && theirs[field] !== mine[field],
  );
  if (shown.length === 0) return [];
  const isMineWanted = await wantsMine(
    shown.map((field) => theirs[field]),
    news,
  );
  if (isMineWanted === undefined) return undefined;
  return isMineWanted ? [] : shown;
};
