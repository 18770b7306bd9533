import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Dong } from '../../../../api/records/values';
import { BottomBar } from '../../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';
import { moneyText } from '../../../../utils/money';

type Props = {
  title: TextKey;
  total: Dong;
  buttonTx: TextKey;
  onPress: () => void;
  /** Further sums above */
  children?: ReactNode;
};

/** The sum that the doctor is about to spend, and the button that goes on. */
export const TotalBar = ({ title, total, buttonTx, onPress, children }: Props) => (
  <View style={styles.bar}>
    <BottomBar>
      {children}
      <View style={styles.row}>
        <View style={styles.texts}>
          <TranslatedText tx={title} style={textStyles.quiet} />
          <Text style={styles.total}>{moneyText(total)}</Text>
        </View>
        <PrimaryButton tx={buttonTx} onPress={onPress} customStyle={styles.button} />
      </View>
    </BottomBar>
  </View>
);

const styles = StyleSheet.create({
  bar: { backgroundColor: Colors.white, borderColor: Colors.gray_300, borderTopWidth: 1 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 16 },
  texts: { flex: 1, gap: 2 },
  total: { ...textStyles.large, color: Colors.blue_5 },
  button: { paddingHorizontal: 32 },
});
