import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OutlinedButton } from '../../../../Components/buttons/OutlinedButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';

type Props = {
  tx: TextKey;
  visible: boolean;
  onClose: () => void;
  ownScroll?: boolean;
  children: ReactNode;
};

/** Something to choose from; the choice itself closes it. */
export const PickerSheet = ({ tx, visible, onClose, ownScroll, children }: Props) => {
  const t = useText();
  return (
    <BottomSheet visible={visible} onClose={onClose} label={t(tx)} ownScroll={ownScroll}>
      <TranslatedText role="heading" tx={tx} style={styles.title} />
      {children}
      <View style={styles.footer}>
        <OutlinedButton tx="SetupWorkingTimeSlot.cancel" onPress={onClose} />
      </View>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  title: { ...textStyles.title, paddingBottom: 12, textAlign: 'center' },
  footer: { paddingHorizontal: 16, paddingTop: 12 },
});
