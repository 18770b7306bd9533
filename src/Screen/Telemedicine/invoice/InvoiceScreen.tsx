/*
 * Shows one invoice with its payment, the bank account and the buttons for reminding and
 * confirming. The link in the route, an id with a token, serves both to read the invoice and to
 * read it again after a confirmation. The invoice flows down from the query into the page, and
 * presses flow back up as callbacks that act on the very invoice shown. A confirmation reloads the
 * query, which brings the new status to every part of the page.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Invoice } from '../../../api/records/appointments';
import { Card } from '../../../Components/frame/Card';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { BackHeader } from '../../../Components/headers/BackHeader';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { getColor } from '../../../utils/colors';
import { Value } from '../parts/InfoLine';
import type { TelemedicineParams } from '../routes';
import { BankCard } from './BankCard';
import { InvoiceSummary } from './InvoiceSummary';
import { PaymentProof } from './PaymentProof';
import { useInvoice, useIsCancelled } from './queries';
import { paymentLine, paymentSteps } from './records';
import { StateButton } from './StateButton';
import { useInvoicePayment } from './useInvoicePayment';

export default function InvoiceScreen() {
  const { goBack } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<TelemedicineParams, 'InvoiceScreen'>>();
  const query = useInvoice(params);
  const { remind, confirm, isSending } = useInvoicePayment(params);

  // An invoice kept from an earlier visit to the screen can appear at once, but the overlay stays
  // until a read since mounting has ended, and again while a reminder or confirmation is being
  // sent. Null data, an invoice that is gone, leads to the empty text instead.
  return (
    <ScreenFrame style={styles.frame}>
      <BackHeader
        goback={goBack}
        title={t('InvoiceScreen.title')}
        subTitle={query.data?.appt?.person?.name}
      />
      <Loaded query={query} empty={<EmptyList label={t('TelemedicineDetailScreen.gone')} />}>
        {(invoice) => (
          <View style={styles.body}>
            <InvoicePage
              invoice={invoice}
              onRemind={() => remind(invoice)}
              onConfirm={() => confirm(invoice)}
            />
            {query.isFetchedAfterMount && !isSending ? null : <LoadingOverlay />}
          </View>
        )}
      </Loaded>
    </ScreenFrame>
  );
}

type Props = { invoice: Invoice; onRemind: () => void; onConfirm: () => void };

const InvoicePage = ({ invoice, onRemind, onConfirm }: Props) => {
  const { status, price, appt } = invoice;
  const payment = paymentLine(status, price);
  const { remind } = paymentSteps(status);
  // True only once the appointment is known to be gone; while it is loading or after a failed read
  // the page treats the visit as standing.
  const isCancelled = useIsCancelled(invoice);
  const t = useText();

  // Cancellation overrules the payment step: status 1 alone makes the reminder due and enabled,
  // with a cancelled visit it is grey and disabled. PaymentProof isn't told, so confirming stays
  // possible, and it stands outside the ScrollView to remain in reach.
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {isCancelled ? <Value text={t('TelemedicineDetailScreen.gone')} color="red" /> : null}
        <InvoiceSummary invoice={invoice} />
        <Card tx="InvoiceScreen.payment">
          <View style={styles.payment}>
            <Value text={payment.text} color={payment.color} />
            <StateButton
              tx="InvoiceScreen.remindPayment"
              isDue={remind.isDue && !isCancelled}
              disabled={remind.disabled || isCancelled}
              onPress={onRemind}
            />
          </View>
        </Card>
        <BankCard clinicId={appt?.clinic_id} />
      </ScrollView>
      <PaymentProof invoice={invoice} onConfirm={onConfirm} />
    </>
  );
};

const styles = StyleSheet.create({
  frame: { backgroundColor: getColor('main-bg-color') },
  body: { flex: 1 },
  page: { gap: 12, padding: 16 },
  payment: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
});
