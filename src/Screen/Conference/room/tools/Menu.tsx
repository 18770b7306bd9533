/*
 * Draws a bordered row with the present choice and an arrow, and keeps the state that says whether
 * the choices are open. A press opens them in a RoomDialog with a Done button when a title is
 * given, and in a DialogBox otherwise. The content comes from a function that receives close, so
 * the content itself decides whether making a choice also closes the dialog.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { RoomDialog } from '../parts/RoomDialog';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

type Props = {
  label?: string;
  text: string;
  /** Of a panel that stays until the doctor is done */
  title?: string;
  children: (close: () => void) => ReactNode;
};

/** Shows what is chosen. The other choices open over it; a tap beside them closes them. */
export const Menu = ({ label, text, title, children }: Props) => {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // The function is called at each render, also while the dialog is closed, so it has to stay
  // cheap and must not change any state by itself.
  const dialog = { visible: isOpen, onClose: close, children: children(close) };
  return (
    <>
      <Touchable
        aria-label={[label, text].filter(Boolean).join(': ')}
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
        style={styles.anchor}
      >
        <Text numberOfLines={1} style={styles.chosen}>
          {text}
        </Text>
        <Text style={roomTexts.text}>{isOpen ? '▴' : '▾'}</Text>
      </Touchable>
      {title ? (
        <RoomDialog {...dialog} title={title} closeLabel="Done" />
      ) : (
        <DialogBox {...dialog} label={label ?? text} style={styles.menu} />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  anchor: {
    alignItems: 'center',
    borderColor: roomColors.border,
    borderRadius: 8,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 12,
  },
  chosen: { ...roomTexts.text, flex: 1 },
  menu: { backgroundColor: roomColors.surface },
});
