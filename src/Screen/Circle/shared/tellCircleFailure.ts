import { reasonOf } from '../../../api/reasonOf';
import { tellFailure } from '../../../api/tellFailure';
import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';

/** Says why a change couldn't be made. */
export const tellCircleFailure = (failure: unknown) =>
  tellFailure(failure, () =>
    alert(translate('common.alert'), reasonOf(failure) || translate('common.unknownErrorMessage')),
  );
