import type { RequestFailure } from '../../api/records/reply';
import type { TextKey } from '../../i18n/textKey';

/** The years of a job or a course; `now` stands for the end of one that still lasts. */
export const yearsOf = (
  { start_year, end_year }: { start_year: number; end_year: number | null },
  now: string,
) => `${start_year} - ${end_year || now}`;

/** What to tell a doctor whose code wasn't taken. */
export const joinFailureText = (failure: unknown): TextKey => {
  const { status = 0 } = (failure as RequestFailure).response ?? {};
  return status >= 400 && status < 500
    ? 'WorkspaceAttendScreen.alertWorkspaceCode'
    : 'common.unknownErrorMessage';
};
