import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Invoice } from '../../../api/records/appointments';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { BackHeader } from '../../../Components/headers/BackHeader';
import { LoadingOrFailed } from '../../../Components/lists/LoadingOrFailed';
import { useText } from '../../../i18n/useText';
import { goBack } from '../../../navigation/navigationService';
import { CallService } from '../../../platform/calls/CallService';
import { getColor } from '../../../utils/colors';
import { isNetworkFailure } from '../../../utils/isNetworkFailure';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { logVisitEvent } from '../logVisitEvent';
import { Card } from '../parts/Card';
import { Value } from '../parts/InfoLine';
import type { TelemedicineParams } from '../routes';
import { useSettled } from '../useSettled';
import { BankCard } from './BankCard';
import { InvoiceSummary } from './InvoiceSummary';
import { PaymentProof } from './PaymentProof';
import { useBankAccount, useConfirmPayment, useInvoice, useRemindOfPayment } from './queries';
import { PAID, paymentLine, TO_CHECK, UNPAID } from './records';
import { StateButton } from './StateButton';

export default function InvoiceScreen() {
  const t = useText();
  const { params } = useRoute<RouteProp<TelemedicineParams, 'InvoiceScreen'>>();
  const query = useInvoice(params);
  const { data: account } = useBankAccount();
  const reminder = useRemindOfPayment();
  const confirmation = useConfirmPayment(params);
  const isSettled = useSettled(!!query.data);

  const remind = useOneAtATime(async ({ id, appt }: Invoice) => {
    try {
      await reminder.mutateAsync(id);
      logVisitEvent('Send Payment Remind', appt);
      CallService.showToast(t('InvoiceScreen.sendNotiSuccessfully'));
    } catch {
      CallService.showToast(t('InvoiceScreen.sendNotiFail'));
    }
  });

  const confirm = useOneAtATime(async ({ id }: Invoice) => {
    try {
      await confirmation.mutateAsync(id);
    } catch (failure) {
      // The request layer has told of a lost network.
      if (!isNetworkFailure(failure)) showAlert('common.unknownErrorMessage');
    }
  });

  const invoice = query.data;
  const payment = invoice && paymentLine(invoice.status, invoice.price);

  return (
    <ScreenFrame style={styles.frame}>
      <BackHeader goback={goBack} title={t('InvoiceScreen.title')} />
      {invoice ? (
        <View style={styles.body}>
          <ScrollView contentContainerStyle={styles.page}>
            <InvoiceSummary invoice={invoice} />
            <Card title={t('InvoiceScreen.payment')}>
              <View style={styles.payment}>
                <Value text={payment?.text} color={payment?.color} />
                <StateButton
                  tx="InvoiceScreen.remindPayment"
                  isDue={invoice.status === UNPAID}
                  disabled={invoice.status === TO_CHECK || invoice.status === PAID}
                  onPress={() => remind(invoice)}
                />
              </View>
            </Card>
            {account === undefined ? null : <BankCard account={account} />}
          </ScrollView>
          <PaymentProof
            invoice={invoice}
            canConfirm={isSettled}
            onConfirm={() => confirm(invoice)}
          />
          {query.isFetching || reminder.isPending || confirmation.isPending ? (
            <LoadingOverlay />
          ) : null}
        </View>
      ) : (
        <LoadingOrFailed query={query} />
      )}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  frame: { backgroundColor: getColor('main-bg-color') },
  body: { flex: 1 },
  page: { gap: 12, padding: 16 },
  payment: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
});
