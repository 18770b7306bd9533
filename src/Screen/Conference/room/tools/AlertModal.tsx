/*
 * Lists the buttons of an offer below its title in a dialog, each of which closes the dialog and
 * then does its own work. The app's version is added only for the welcome screen.
 */
import Constants from 'expo-constants';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';
import type { Offer, ToolProps } from './RoomTool';

/** Something to choose from, one below the other */
export const AlertModal = ({
  title,
  buttons,
  screen,
  onClose,
}: Offer & Pick<ToolProps, 'onClose'>) => (
  <DialogBox visible onClose={onClose} role="alertdialog" label={title} style={styles.box}>
    <Text role="heading" style={roomTexts.title}>
      {title}
    </Text>
    {buttons.map(({ text, type, onPress }) => (
      <Touchable
        key={text}
        onPress={() => {
          // Closes before the button's own work: the other way round, this call could undo what
          // the press has just opened. A button without onPress only closes. Texts serve as keys,
          // so two buttons of one offer need different ones.
          onClose();
          onPress?.();
        }}
        style={styles.button}
      >
        <Text style={[roomTexts.text, type === 'cancel' && styles.cancel]}>{text}</Text>
      </Touchable>
    ))}
    {screen === 'welcome' ? (
      <Text style={roomTexts.text}>{`App Version :    ${Constants.expoConfig?.version}`}</Text>
    ) : null}
  </DialogBox>
);

const styles = StyleSheet.create({
  box: { backgroundColor: roomColors.surface },
  button: { justifyContent: 'center', minHeight: 44 },
  cancel: { color: roomColors.error },
});
