/*
 * Lists the three actions on a running stay and reports the chosen one through `onChoose`. It
 * carries out nothing itself; `StaySheets` decides what follows.
 */
import { MenuSheet } from '../../../../Components/dialogs/MenuSheet';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';

/**
 * 'times' and 'cancel' are also names in `StaySheet`, which lets `StaySheets` open them directly;
 * 'move' leads to another screen.
 */
export type StayAction = 'move' | 'times' | 'cancel';

type Props = {
  visible: boolean;
  label: string;
  onClose: () => void;
  onChoose: (action: StayAction) => void;
};

/** What can be done with a running stay. */
export const StayMenu = ({ onChoose, ...sheet }: Props) => (
  <MenuSheet
    {...sheet}
    entries={[
      { icon: Images.SWITCH_BED, text: 'Chuyển giường', onPress: () => onChoose('move') },
      {
        icon: Images.EDIT_ALT,
        text: 'Điều chỉnh Thời gian Vào - Ra',
        onPress: () => onChoose('times'),
      },
      {
        icon: Images.TRASH_CAN,
        text: 'Hủy lịch xếp giường',
        color: Colors.red_545,
        onPress: () => onChoose('cancel'),
      },
    ]}
  />
);
