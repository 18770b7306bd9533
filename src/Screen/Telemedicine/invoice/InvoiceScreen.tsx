import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Invoice } from '../../../api/records/appointments';
import { BackHeader } from '../../../Components/BackHeader';
import { LoadingOverlay } from '../../../Components/Loading/LoadingOverlay';
import { ScreenFrame } from '../../../Components/ScreenFrame';
import { ZoomImageModal } from '../../../Components/ZoomImageModal';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { goBack } from '../../../navigation/navigationService';
import { CallService } from '../../../platform/voice/CallService';
import { avatarUrl } from '../../../store/avatarUrl';
import { getColor } from '../../../utils/colors';
import { showAlert } from '../../../utils/showAlert';
import type { TelemedicineParams } from '../routes';
import { BankCard } from './parts/BankCard';
import { InfoLine, InvoiceCard, Value } from './parts/InvoiceCard';
import { StateButton } from './parts/StateButton';
import { useBankAccount, useConfirmPayment, useInvoice, useRemindOfPayment } from './queries';
import { PaymentState, paymentLine, priceText } from './records';

const { UNPAID, TO_CHECK, PAID } = PaymentState;

export default function InvoiceScreen() {
  const t = useText();
  const { params } = useRoute<RouteProp<TelemedicineParams, 'InvoiceScreen'>>();
  const { data: invoice, isFetching } = useInvoice(params);
  const { data: account } = useBankAccount();
  const reminder = useRemindOfPayment();
  const confirmation = useConfirmPayment(params);
  const isBusy = isFetching || reminder.isPending || confirmation.isPending;

  const remind = ({ id, appt }: Invoice) =>
    reminder.mutate(id, {
      onSuccess: () => {
        $amp.logEvent('Send Payment Remind', {
          Screen: 'Telemedicine Detail Screen',
          'Patient ID': appt?.person?.id ?? '',
          'Patient name': appt?.person?.name ?? '',
          'Appointment ID': appt?.id ?? '',
          'Request ID': appt?.request_id ?? '',
        });
        CallService.showToast(t('InvoiceScreen.sendNotiSuccessfully'));
      },
      onError: () => CallService.showToast(t('InvoiceScreen.sendNotiFail')),
    });

  return (
    <ScreenFrame style={styles.frame}>
      <BackHeader goback={goBack} title={t('InvoiceScreen.title')} />
      {invoice ? (
        <ScrollView contentContainerStyle={styles.page}>
          <Summary invoice={invoice} onRemind={() => remind(invoice)} />
          {account === undefined ? null : <BankCard account={account} />}
          <Proof invoice={invoice} onConfirm={() => confirmation.mutate(invoice.id)} />
        </ScrollView>
      ) : null}
      {isBusy ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

/** What the patient owes, for what, and whether he has paid. */
const Summary = ({ invoice, onRemind }: { invoice: Invoice; onRemind: () => void }) => {
  const t = useText();
  const { appt, code, price, status } = invoice;
  const person = appt?.person;
  const isOnline = appt?.method === 2;
  const payment = paymentLine(status, price);
  const genders = { 1: t('common.male'), 2: t('common.female'), 3: t('common.other') };

  return (
    <>
      <InvoiceCard>
        <InfoLine text={t('InvoiceScreen.invoiceCode')} isBold>
          <Value text={code} color="sub-main-color" />
        </InfoLine>
      </InvoiceCard>
      {person ? (
        <InvoiceCard title={t('InvoiceScreen.customerInformation')}>
          {person.age == null ? null : (
            <InfoLine icon={Images.INVOICE_BIRTH} text={`${person.age} ${t('common.yearOld')}`} />
          )}
          <InfoLine icon={Images.INVOICE_GENDER} text={genders[person.gender ?? 3]} />
          <InfoLine icon={Images.INVOICE_CONTACT} text={person.phone} />
          <InfoLine icon={Images.LOCATION} text={person.address} />
        </InvoiceCard>
      ) : null}
      <InvoiceCard title={t('InvoiceScreen.serviceName')}>
        <InfoLine
          icon={isOnline ? Images.ONLINE : undefined}
          tint={getColor('sub-main-color')}
          text={isOnline ? t('common.online') : t('common.offline')}
        >
          <Value text={priceText(price)} />
        </InfoLine>
      </InvoiceCard>
      <InvoiceCard title={t('InvoiceScreen.payment')}>
        <View style={styles.row}>
          <Value text={payment?.text} color={payment?.color} />
          <StateButton
            text={t('InvoiceScreen.remindPayment')}
            isMarked={status === UNPAID}
            disabled={status === TO_CHECK || status === PAID}
            onPress={onRemind}
          />
        </View>
      </InvoiceCard>
    </>
  );
};

/** The photo of the transfer, and the doctor's word that the money has come. */
const Proof = ({ invoice, onConfirm }: { invoice: Invoice; onConfirm: () => void }) => {
  const t = useText();
  const [isPhotoOpen, setPhotoOpen] = useState(false);
  const { status, verify_photo: photo } = invoice;

  return (
    <View style={styles.row}>
      <StateButton
        text={t('InvoiceScreen.checkInvoice')}
        disabled={!photo}
        onPress={() => (photo ? setPhotoOpen(true) : showAlert('InvoiceScreen.alertImage'))}
        style={[styles.half, !!photo && styles.photo]}
        textStyle={!!photo && styles.photoText}
      />
      <StateButton
        text={t('InvoiceScreen.verifyPayment')}
        isMarked={status === TO_CHECK}
        disabled={status === PAID}
        onPress={onConfirm}
        style={styles.half}
      />
      {photo ? (
        <ZoomImageModal
          media={avatarUrl(photo)}
          visible={isPhotoOpen}
          closeImageModal={() => setPhotoOpen(false)}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { backgroundColor: getColor('main-bg-color') },
  page: { gap: 12, padding: 12 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, justifyContent: 'space-between' },
  half: { flex: 1 },
  photo: { backgroundColor: '#AFC7FF' },
  photoText: { color: '#0C53FB' },
});
