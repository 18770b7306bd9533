import { type RouteProp, useRoute } from '@react-navigation/native';
import type { MdtParams } from '../routes';
import { MdtRoomDetail } from './MdtRoomDetail';
import { MeetRoomDetail } from './MeetRoomDetail';

/** The page of a room, for case meetings or for plain ones */
export default function DisciplinaryDetailScreen() {
  const { item, is_meeting } = useRoute<RouteProp<MdtParams, 'DisciplinaryDetailScreen'>>().params;
  return is_meeting ? <MeetRoomDetail item={item} /> : <MdtRoomDetail item={item} />;
}
