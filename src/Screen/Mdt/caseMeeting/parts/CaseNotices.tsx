import { MeetingTrouble } from '../../../../meeting/MeetingTrouble';
import { Notice } from '../../../../meeting/Notice';
import type { CaseMeeting } from '../useCaseMeeting';

/** What is wrong with the meeting, and whether its slides may be old */
export const CaseNotices = ({ meeting }: { meeting: CaseMeeting }) => {
  const isBehind = meeting.shown.show_slide && !meeting.isInStep;
  const isSaid = isBehind && meeting.trouble === 'reconnecting';
  return (
    <>
      <MeetingTrouble stay={isSaid ? { ...meeting, trouble: undefined } : meeting} />
      {isBehind ? <Notice tx="CaseSlides.outOfStep" /> : null}
    </>
  );
};
