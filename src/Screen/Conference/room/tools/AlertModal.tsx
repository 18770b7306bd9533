import Constants from 'expo-constants';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { FontPicker } from '../../../../Image/FontPicker';
import { roomColors } from '../roomColors';
import type { Offer, ToolProps } from './RoomTool';

/** Something to choose from, one below the other */
export const AlertModal = ({
  title,
  buttons,
  screen,
  onClose,
}: Offer & Pick<ToolProps, 'onClose'>) => (
  <DialogBox
    visible
    onClose={onClose}
    role="alertdialog"
    ownScroll
    label={title}
    style={styles.box}
  >
    <ScrollView>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {buttons.map(({ text, type, onPress }) => (
        <Pressable
          key={text}
          role="button"
          onPress={() => {
            onClose();
            onPress?.();
          }}
          style={styles.button}
        >
          <Text style={[styles.text, type === 'cancel' && styles.cancel]}>{text}</Text>
        </Pressable>
      ))}
      {screen === 'welcome' ? (
        <Text style={styles.text}>{`App Version :    ${Constants.expoConfig?.version}`}</Text>
      ) : null}
    </ScrollView>
  </DialogBox>
);

const styles = StyleSheet.create({
  box: { backgroundColor: roomColors.surface, maxHeight: '80%' },
  title: { color: roomColors.text, fontFamily: FontPicker.bold, fontSize: 18, lineHeight: 26 },
  button: { justifyContent: 'center', minHeight: 44 },
  text: { color: roomColors.text, fontFamily: FontPicker.normal, fontSize: 15 },
  cancel: { color: roomColors.error },
});
