import type { DateTime } from '../../../api/records/values';
import type { useText } from '../../../i18n/useText';
import { authorText } from '../../../utils/authorText';

type Switched = {
  is_monitor?: 0 | 1 | null;
  updated_by?: { name: string } | null;
  updated_at?: DateTime;
};

/** After a patient has come to harm, what was switched on then would seem to have been on all along. */
export const switchText = (
  { is_monitor, updated_by, updated_at }: Switched,
  t: ReturnType<typeof useText>,
) =>
  updated_by
    ? t(`SettingParameter.${is_monitor ? 'switchedOn' : 'switchedOff'}`, {
        value: authorText(updated_by, updated_at),
      })
    : undefined;
