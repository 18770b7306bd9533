/*
 * A sheet with a checkbox for each room it is given. It keeps no choice of its own: a press goes
 * to onToggle, and the mark changes when the parent passes a new chosen.
 */
import { Image, ScrollView, Text } from 'react-native';
import type { ConsultingRoom } from '../../../../api/records/appointments';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { sheetStyles } from './sheetStyles';

/**
 * Exported because the bar on ResultsScreen shows the same words while no room is chosen.
 */
export const CHOOSE_ROOMS = 'Lựa chọn phòng khám';

type Props = {
  rooms: ConsultingRoom[];
  chosen: ConsultingRoom[];
  visible: boolean;
  onToggle: (room: ConsultingRoom) => void;
  onClose: () => void;
};

/** Each choice counts at once. */
export const ConsultingRoomFilterSheet = ({ rooms, chosen, visible, onToggle, onClose }: Props) => (
  <BottomSheet
    hasTitle
    visible={visible}
    onClose={onClose}
    label={CHOOSE_ROOMS}
    ownScroll
    style={sheetStyles.half}
  >
    <ScrollView>
      {rooms.map((room) => {
        // Compared by id, as the chosen rooms may have been read from the phone and are then other
        // objects than those from the server. A room renamed meanwhile still counts as chosen.
        const isChosen = chosen.some(({ id }) => id === room.id);
        const color = isChosen ? Colors.blue_primary : Colors.black;
        return (
          <PressableRow
            key={room.id}
            role="checkbox"
            aria-checked={isChosen}
            onPress={() => onToggle(room)}
            style={sheetStyles.row}
          >
            <Text style={[textStyles.text, { color, flex: 1 }]}>{room.name}</Text>
            <Image
              source={isChosen ? Images.radio_button_checked : Images.radio_button_unchecked}
              style={sheetStyles.mark}
            />
          </PressableRow>
        );
      })}
    </ScrollView>
  </BottomSheet>
);
