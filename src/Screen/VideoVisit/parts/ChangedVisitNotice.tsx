import { Notice } from '../../../meeting/Notice';
import { timeText } from '../../Telemedicine/records';
import { useAwaitedVisit } from '../queries';

/** Whoever waits alone in the room learns that the patient has cancelled the visit or moved it. */
export const ChangedVisitNotice = ({ visitId }: { visitId?: number }) => {
  const { entered, present } = useAwaitedVisit(visitId);
  if (!entered || present === undefined) return null;
  if (!present) return <Notice tx="TelemedicineDetailScreen.gone" />;
  const time = timeText(present);
  return time === timeText(entered) ? null : (
    <Notice tx="TelemedicineDetailScreen.moved" option={{ time }} />
  );
};
