/*
 * Draws a round button and the menu sheet that it opens. The fixed entries are turned into those
 * of the sheet, and one without a route is shown disabled. The sheet is open as long as the state
 * here says so, and its onClose is what sets that back.
 */
import { useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { RoundAddButton } from '../../../../Components/buttons/RoundAddButton';
import { MenuSheet } from '../../../../Components/dialogs/MenuSheet';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';

/** Entries without a `route` do nothing yet. */
const entries: { icon: ImageSourcePropType; title: string; route?: 'RoomBedScreen' }[] = [
  { icon: Images.calendar_check, title: 'Giấy hẹn khám lại' },
  { icon: Images.bed_black, title: 'Xếp giường', route: 'RoomBedScreen' },
  { icon: Images.pulse, title: 'Theo dõi thức năng sống' },
  { icon: Images.plus_black, title: 'Thêm' },
];

export const AddMenu = () => {
  const { navigate } = useOwnScreen();
  const [isOpen, setOpen] = useState(false);

  return (
    <>
      <RoundAddButton tx="common.add" onPress={() => setOpen(true)} />
      <MenuSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        label="Thêm"
        entries={entries.map(({ icon, title, route }) => ({
          icon,
          text: title,
          disabled: !route,
          // The check also narrows the type: navigate takes the name of a screen, not undefined.
          onPress: () => route && navigate(route),
        }))}
      />
    </>
  );
};
