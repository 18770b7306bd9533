import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { roomColors } from '../roomColors';

type Props = { visible: boolean; onClose: () => void; title: string; children: ReactNode };

/** A dark sheet over most of the conference room, also when the phone lies on its side. */
export const RoomSheet = ({ visible, onClose, title, children }: Props) => {
  const t = useText();
  const { height } = useWindowDimensions();
  return (
    <BottomSheet visible={visible} onClose={onClose} label={title} style={styles.sheet}>
      <View style={{ height: height * 0.75 }}>
        <View style={styles.header}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <IconButton icon={Images.CLOSE_SIGN_W} label={t('common.close')} onPress={onClose} />
        </View>
        {children}
      </View>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { backgroundColor: roomColors.surface, paddingBottom: 0, paddingTop: 8 },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
  },
  title: { color: roomColors.text, flex: 1, fontFamily: FontPicker.bold, fontSize: 17 },
});
