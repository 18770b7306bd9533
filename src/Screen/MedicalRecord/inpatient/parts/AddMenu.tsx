import { useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { RoundAddButton } from '../../../../Components/buttons/RoundAddButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { navigate } from '../../../../navigation/navigationService';

/** Those without a way to do it yet lead nowhere. */
const entries: { icon: ImageSourcePropType; title: string; open?: () => void }[] = [
  { icon: Images.calendar_check, title: 'Giấy hẹn khám lại' },
  { icon: Images.bed_black, title: 'Xếp giường', open: () => navigate('RoomBedScreen') },
  { icon: Images.pulse, title: 'Theo dõi thức năng sống' },
  { icon: Images.plus_black, title: 'Thêm' },
];

export const AddMenu = () => {
  const [isOpen, setOpen] = useState(false);

  const choose = (open: () => void) => {
    setOpen(false);
    open();
  };

  return (
    <>
      <RoundAddButton tx="common.add" onPress={() => setOpen(true)} />
      <BottomSheet visible={isOpen} onClose={() => setOpen(false)} label="Thêm">
        {entries.map(({ icon, title, open }) => (
          <MenuEntry
            key={title}
            icon={icon}
            text={title}
            disabled={!open}
            onPress={() => open && choose(open)}
          />
        ))}
      </BottomSheet>
    </>
  );
};
