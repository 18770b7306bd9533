import { useState } from 'react';
import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { MenuEntry } from '../../../../Components/buttons/MenuEntry';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { navigate } from '../../../../navigation/navigationService';
import { Colors } from '../../../../utils/colors';

/** Those without a way to do it yet lead nowhere. */
const entries: { icon: ImageSourcePropType; title: string; open?: () => void }[] = [
  { icon: Images.calendar_check, title: 'Giấy hẹn khám lại' },
  { icon: Images.bed_black, title: 'Xếp giường', open: () => navigate('RoomBedScreen') },
  { icon: Images.pulse, title: 'Theo dõi thức năng sống' },
  { icon: Images.plus_black, title: 'Thêm' },
];

export const AddMenu = () => {
  const [isOpen, setOpen] = useState(false);
  const { bottom } = useSafeAreaInsets();

  const choose = (open: () => void) => {
    setOpen(false);
    open();
  };

  return (
    <>
      <IconButton
        icon={Images.ADD}
        label="Thêm"
        onPress={() => setOpen(true)}
        iconStyle={{ tintColor: Colors.white }}
        style={[styles.button, { bottom: bottom + 16 }]}
      />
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

const styles = StyleSheet.create({
  button: {
    backgroundColor: Colors.blue_primary,
    borderRadius: 28,
    boxShadow: '0 4px 12px rgba(16, 24, 40, 0.2)',
    height: 56,
    position: 'absolute',
    right: 16,
    width: 56,
  },
});
