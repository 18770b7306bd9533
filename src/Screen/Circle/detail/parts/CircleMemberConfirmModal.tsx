/*
 * Puts a question about a member into an alert dialog with two answers. The parent owns the
 * question: the dialog is visible as long as there is one, and the buttons only call back.
 */
import { StyleSheet, Text } from 'react-native';
import { ButtonPair } from '../../../../Components/buttons/ButtonPair';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import type { Question } from '../useMemberAction';

type Props = { question?: Question; onClose: () => void; onAccept: () => void };

export const CircleMemberConfirmModal = ({ question, onClose, onAccept }: Props) => {
  const { before = '', name, after = '' } = question ?? {};
  // The parts are trimmed and spaced here, so spaces at the ends of a translation don't matter.
  // 'Remove ', 'An' and ' from it' read 'Remove An from it' both on screen and in the label.
  return (
    <DialogBox
      visible={!!question}
      onClose={onClose}
      label={[before.trim(), name, after.trim()].filter(Boolean).join(' ')}
      role="alertdialog"
      style={styles.box}
    >
      <Text style={styles.question}>
        {before.trim()}
        {name ? <Text style={styles.name}>{` ${name} `}</Text> : null}
        {after.trim()}
      </Text>
      <ButtonPair
        lesser={{ tx: 'CircleDetail.goBack', color: Colors.gray_600, onPress: onClose }}
        main={{ tx: 'common.ok', onPress: onAccept }}
      />
    </DialogBox>
  );
};

const styles = StyleSheet.create({
  box: { gap: 20 },
  question: { ...textStyles.reading, textAlign: 'center' },
  name: { color: Colors.blue_primary, fontFamily: FontPicker.bold },
});
