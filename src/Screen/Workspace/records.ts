import type { Paginator, RequestFailure } from '../../api/records/reply';
import type { Colleague, WorkspaceMember } from '../../api/records/workspaces';
import type { TextKey } from '../../i18n/textKey';

/** Of the code by which a doctor joins */
export const CODE_LENGTH = 6;

/** The years of a job or a course; `now` stands for the end of one that still lasts. */
export const yearsText = (
  { start_year, end_year }: { start_year: number | null; end_year: number | null },
  now: string,
) => (start_year ? `${start_year} - ${end_year || now}` : String(end_year ?? ''));

/**
 * What to tell a doctor whose code wasn't taken. If he has sent it before and only the answer was lost,
 * he may be a member by now, and members are refused, too.
 */
export const joinFailureText = (failure: unknown, isRepeated: boolean): TextKey => {
  const { status = 0 } = (failure as RequestFailure).response ?? {};
  if (status < 400 || status >= 500) return 'common.unknownErrorMessage';
  return isRepeated
    ? 'WorkspaceAttendScreen.maybeRequested'
    : 'WorkspaceAttendScreen.alertWorkspaceCode';
};

type PresentMember = WorkspaceMember & { doctor: Colleague };

const isPresent = (member: WorkspaceMember): member is PresentMember => !!member.doctor;

/** A membership outlasts its doctor. */
export const withoutGone = (page: Paginator<WorkspaceMember>) => ({
  ...page,
  data: page.data.filter(isPresent),
});
