import { useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { RoundAddButton } from '../../../../Components/buttons/RoundAddButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';

/** Those without a way to do it yet lead nowhere. */
const entries: { icon: ImageSourcePropType; title: string; route?: 'RoomBedScreen' }[] = [
  { icon: Images.calendar_check, title: 'Giấy hẹn khám lại' },
  { icon: Images.bed_black, title: 'Xếp giường', route: 'RoomBedScreen' },
  { icon: Images.pulse, title: 'Theo dõi thức năng sống' },
  { icon: Images.plus_black, title: 'Thêm' },
];

export const AddMenu = () => {
  const { navigate } = useOwnScreen();
  const [isOpen, setOpen] = useState(false);

  const choose = (route: 'RoomBedScreen') => {
    setOpen(false);
    navigate(route);
  };

  return (
    <>
      <RoundAddButton tx="common.add" onPress={() => setOpen(true)} />
      <BottomSheet visible={isOpen} onClose={() => setOpen(false)} label="Thêm">
        {entries.map(({ icon, title, route }) => (
          <MenuEntry
            key={title}
            icon={icon}
            text={title}
            disabled={!route}
            onPress={() => route && choose(route)}
          />
        ))}
      </BottomSheet>
    </>
  );
};
