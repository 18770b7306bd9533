import { translate } from '../../i18n/i18n';
import { ask } from '../../utils/ask';

type Choice = {
  /** The first one, in words */
  first?: string;
  canReplace: boolean;
  /** Whether both can stand beside each other */
  canAdd: boolean;
};

/**
 * Asked when a first send has arrived although its answer was lost, and the doctor has changed it
 * since.
 */
export const askToSendBoth = ({ first, canReplace, canAdd }: Choice) => {
  const replace = { text: translate('common.replaceFirst'), value: 'replace' } as const;
  const keep = { text: translate('common.keepFirst'), value: 'keep' } as const;
  const both = { text: translate('common.sendBoth'), value: 'both' } as const;
  return ask<'replace' | 'keep' | 'both'>(
    translate('common.alert'),
    [translate('common.hasArrived'), first && `“${first}”`].filter(Boolean).join('\n'),
    [canReplace ? replace : keep, canAdd ? both : keep],
  );
};
