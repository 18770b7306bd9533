import { type RouteProp, useRoute } from '@react-navigation/native';
import type { MdtParams } from '../routes';
import { DisciplinaryMeetingDetail } from './DisciplinaryMeetingDetail';
import { MdtRoomDetail } from './MdtRoomDetail';

/** The page of a room, for case meetings or for plain ones */
export default function DisciplinaryDetailScreen() {
  const { item, is_meeting } = useRoute<RouteProp<MdtParams, 'DisciplinaryDetailScreen'>>().params;
  return is_meeting ? <DisciplinaryMeetingDetail item={item} /> : <MdtRoomDetail item={item} />;
}
