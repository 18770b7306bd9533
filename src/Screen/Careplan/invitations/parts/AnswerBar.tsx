import { StyleSheet, View } from 'react-native';
import { BottomBar } from '../../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { Colors } from '../../../../utils/colors';

type Props = { onAccept: () => void; onReject: () => void };

export const AnswerBar = ({ onAccept, onReject }: Props) => (
  <BottomBar>
    <View style={styles.buttons}>
      <PrimaryButton
        tx="CareplanNewDetail.reject"
        onPress={onReject}
        customStyle={[styles.button, styles.reject]}
        textStyle={styles.rejectText}
      />
      <PrimaryButton
        tx="CareplanNewDetail.accept"
        onPress={onAccept}
        customStyle={[styles.button, styles.accept]}
      />
    </View>
  </BottomBar>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 16 },
  button: { flex: 1 },
  accept: { backgroundColor: Colors.blue_6 },
  reject: { backgroundColor: Colors.white, borderColor: Colors.blue_6, borderWidth: 1 },
  rejectText: { color: Colors.blue_6 },
});
