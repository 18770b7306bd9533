/*
 * Shows the masked identifier and the voucher of a patient who was taken in, and lets the caller
 * wait until the doctor closes the sheet. `showModal` returns a promise and keeps its resolver in
 * state; `close` takes the resolver out and calls it.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { Modal } from '../../../Components/dialogs/Modal';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { maskZid } from '../records';

/** `showModal` resolves when the doctor has closed the sheet. */
export type ScanSuccessHandle = { showModal: () => Promise<void> };

type Props = { ref: Ref<ScanSuccessHandle>; zid?: string | number; voucherId?: string };

/** The patient is taken in: what his code said. */
export const ScanSuccessModal = ({ ref, zid, voucherId = '' }: Props) => {
  const t = useText();
  // The resolver is also the visibility: the sheet is open while there is somebody to tell of its
  // closing.
  const [onClosed, setOnClosed] = useState<() => void>();

  useImperativeHandle(ref, () => ({
    // The resolver is wrapped in a function because React would call a bare one as an updater,
    // which would resolve the promise at once and leave the sheet shut.
    showModal: () => new Promise((resolve) => setOnClosed(() => resolve)),
  }));

  const close = () => {
    // Emptying the state doesn't touch `onClosed` of this render, so the waiting caller can still
    // be told on the next line.
    setOnClosed(undefined);
    onClosed?.();
  };

  return (
    <Modal animationType="slide" label="Quét mã thành công" visible={!!onClosed}>
      <View style={styles.sheet}>
        <IconButton
          icon={Images.CLOSE_BLACK}
          label={t('common.close')}
          onPress={close}
          style={styles.close}
        />
        <View role="status" style={styles.content}>
          <Image source={Images.SCAN_SUCCESS} style={styles.picture} />
          <Text style={textStyles.strong}>Quét mã thành công</Text>
          <Text style={styles.detail}>{`Mã giao dịch: ${voucherId}`}</Text>
          <Text style={styles.detail}>{`ZID: ${maskZid(zid)}`}</Text>
        </View>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  sheet: { backgroundColor: Colors.white, flex: 1, marginTop: 22 },
  close: { alignSelf: 'flex-start', height: 44, margin: 12, width: 44 },
  content: { alignItems: 'center', flex: 1, gap: 12, justifyContent: 'center', padding: 24 },
  picture: { height: 96, width: 96 },
  detail: { ...textStyles.title, textAlign: 'center' },
});
