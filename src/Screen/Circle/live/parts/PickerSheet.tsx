/*
 * Frames the pickers of this folder: a titled bottom sheet with the choices above and a cancel
 * button below. The cancel button and the sheet itself share one onClose, so callers can't tell
 * the two apart.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OutlinedButton } from '../../../../Components/buttons/OutlinedButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';

type Props = {
  tx: TextKey;
  visible: boolean;
  onClose: () => void;
  /**
   * Handed on to BottomSheet; set by the presenter picker, whose content is a paged list.
   */
  ownScroll?: boolean;
  children: ReactNode;
};

/** Something to choose from; the choice itself closes it. */
export const PickerSheet = ({ tx, visible, onClose, ownScroll, children }: Props) => {
  const t = useText();
  return (
    <BottomSheet hasTitle visible={visible} onClose={onClose} label={t(tx)} ownScroll={ownScroll}>
      {children}
      <View style={styles.footer}>
        <OutlinedButton tx="SetupWorkingTimeSlot.cancel" onPress={onClose} />
      </View>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  footer: { paddingHorizontal: 16, paddingTop: 12 },
});
