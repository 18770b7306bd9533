import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { textStyles } from '../../../../Components/texts/textStyles';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import type { Question } from '../useMemberAction';

type Props = { question?: Question; onClose: () => void; onAccept: () => void };

export const CircleMemberConfirmModal = ({ question, onClose, onAccept }: Props) => {
  const { before = '', name, after = '' } = question ?? {};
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
      <View style={styles.buttons}>
        <PrimaryButton
          tx="CircleDetail.goBack"
          onPress={onClose}
          customStyle={[styles.button, styles.back]}
          textStyle={styles.backText}
        />
        <PrimaryButton tx="common.ok" onPress={onAccept} customStyle={styles.button} />
      </View>
    </DialogBox>
  );
};

const styles = StyleSheet.create({
  box: { gap: 20 },
  question: { ...textStyles.reading, textAlign: 'center' },
  name: { color: Colors.blue_primary, fontFamily: FontPicker.bold },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  back: { backgroundColor: Colors.gray_100 },
  backText: { color: Colors.gray_600 },
});
