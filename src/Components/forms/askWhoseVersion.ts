import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';

/**
 * Shows what somebody else has saved while the doctor was editing the same. Resolves to whether the
 * doctor's version is to replace it, or to undefined if he wants to go on editing.
 */
export const askWhoseVersion = (theirs: string[]) =>
  new Promise<boolean | undefined>((resolve) => {
    alert(
      translate('common.alert'),
      [translate('common.changedMeanwhile'), ...theirs.map((text) => `“${text}”`)].join('\n'),
      [
        {
          text: translate('common.continueEditing'),
          style: 'cancel',
          onPress: () => resolve(undefined),
        },
        { text: translate('common.keepTheirs'), onPress: () => resolve(false) },
        { text: translate('common.useMine'), onPress: () => resolve(true) },
      ],
      { cancelable: false },
    );
  });
