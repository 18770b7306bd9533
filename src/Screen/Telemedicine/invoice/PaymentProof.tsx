/*
 * Puts two buttons at the bottom of the invoice: one opens the photo of the transfer, the other
 * confirms the payment. Whether the photo is open is kept here, while confirming is left to the
 * parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Invoice } from '../../../api/records/appointments';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PictureViewer } from '../../../Components/pictures/PictureViewer';
import { avatarUrl } from '../../../utils/avatarUrl';
import { Colors } from '../../../utils/colors';
import { paymentSteps } from './records';
import { StateButton } from './StateButton';

type Props = { invoice: Invoice; onConfirm: () => void };

/** The photo of the transfer, and the doctor's word that the money has come. */
export const PaymentProof = ({ invoice, onConfirm }: Props) => {
  const [isPhotoOpen, setPhotoOpen] = useState(false);
  const { status, verify_photo: photo, appt } = invoice;

  // The photo button is never the due step, so it starts out grey and gets blue colours of its own
  // once there is a photo; without one it is disabled. With status 2 the confirm button is due,
  // with status 3 it is disabled.
  return (
    <BottomBar>
      <View style={styles.row}>
        <StateButton
          tx="InvoiceScreen.checkInvoice"
          isDue={false}
          disabled={!photo}
          onPress={() => setPhotoOpen(true)}
          customStyle={[styles.button, photo && styles.photo]}
          textStyle={photo && styles.photoText}
        />
        <StateButton
          tx="InvoiceScreen.verifyPayment"
          {...paymentSteps(status).confirm}
          onPress={onConfirm}
          customStyle={styles.button}
        />
      </View>
      {photo && isPhotoOpen ? (
        <PictureViewer
          pictures={[avatarUrl(photo).uri]}
          caption={appt?.person?.name}
          onClose={() => setPhotoOpen(false)}
        />
      ) : null}
    </BottomBar>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, paddingHorizontal: 8 },
  photo: { backgroundColor: Colors.blue_320 },
  photoText: { color: Colors.blue_625 },
});
