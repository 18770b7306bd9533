import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';

export type StayAction = 'move' | 'times' | 'cancel';

type Props = {
  visible: boolean;
  label: string;
  onClose: () => void;
  onChoose: (action: StayAction) => void;
};

/** What can be done with a running stay. */
export const StayMenu = ({ visible, label, onClose, onChoose }: Props) => {
  const choose = (action: StayAction) => () => {
    onClose();
    onChoose(action);
  };

  return (
    <BottomSheet visible={visible} onClose={onClose} label={label}>
      <MenuEntry icon={Images.SWITCH_BED} text="Chuyển giường" onPress={choose('move')} />
      <MenuEntry
        icon={Images.EDIT_ALT}
        text="Điều chỉnh Thời gian Vào - Ra"
        onPress={choose('times')}
      />
      <MenuEntry
        icon={Images.TRASH_CAN}
        text="Hủy lịch xếp giường"
        color="#E54545"
        onPress={choose('cancel')}
      />
    </BottomSheet>
  );
};
