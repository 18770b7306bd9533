import { reasonOf } from '../../../api/reasonOf';
import { tellFailure } from '../../../api/tellFailure';
import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';

/** Says why a change couldn't be made. */
export const tellCircleFailure = (
  failure: unknown,
  show: (text: string) => unknown = (text) => alert(translate('common.alert'), text),
) => tellFailure(failure, () => show(reasonOf(failure) || translate('common.unknownErrorMessage')));
