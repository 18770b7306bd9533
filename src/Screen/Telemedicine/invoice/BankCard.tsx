import { setStringAsync } from 'expo-clipboard';
import { Image, Pressable, StyleSheet } from 'react-native';
import type { BankAccount } from '../../../api/records/appointments';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { CallService } from '../../../platform/calls/CallService';
import { getColor } from '../../../utils/colors';
import { Card } from '../parts/Card';
import { InfoLine, Value } from '../parts/InfoLine';

/** Where the patient transfers the money to; null when the workspace has no account. */
export const BankCard = ({ account }: { account: BankAccount | null }) => {
  const t = useText();
  if (!account)
    return (
      <Card>
        <InfoLine icon={Images.APPT_CREDIT} text={t('InvoiceScreen.noBankInformation')} />
      </Card>
    );

  // Some of the labels bring their colon along, others don't.
  const line = (label: TextKey, value: string) => `${t(label).replace(/:?\s*$/, '')}: ${value}`;

  const copy = async () => {
    await setStringAsync(account.bank_number);
    CallService.showToast(t('InvoiceScreen.copyBankNumber'));
  };

  return (
    <Card>
      <InfoLine
        isBold
        icon={Images.APPT_CREDIT}
        text={line('InvoiceScreen.bankName', account.bank_name)}
      />
      <InfoLine text={line('InvoiceScreen.bankNumber', account.bank_number)}>
        <Pressable role="button" onPress={copy} style={styles.copy}>
          <Value text={t('InvoiceScreen.copy')} color="gray-text" />
          <Image source={Images.COPY} tintColor={getColor('gray-text')} style={styles.copyIcon} />
        </Pressable>
      </InfoLine>
      <InfoLine text={line('InvoiceScreen.bankAccount', account.bank_account)} />
      <InfoLine text={line('InvoiceScreen.bankBranch', account.bank_branch)} />
    </Card>
  );
};

const styles = StyleSheet.create({
  copy: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 4,
    marginVertical: -12,
    minHeight: 44,
  },
  copyIcon: { height: 16, width: 16 },
});
