/*
 * Shows a bank account that the caller has already read, or a single line when there is none. The
 * lines are built from translated labels, and the account number can be copied to the clipboard,
 * which a toast confirms.
 */
import { setStringAsync } from 'expo-clipboard';
import { Pressable, StyleSheet, Text } from 'react-native';
import type { BankAccount } from '../../../../api/records/appointments';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { CallService } from '../../../../platform/voice/CallService';
import { getColor } from '../../../../utils/colors';
import { InfoLine, InvoiceCard } from './InvoiceCard';

/** Where the patient transfers the money to; null when the workspace has no account. */
export const BankCard = ({ account }: { account: BankAccount | null }) => {
  // Must stay above the early return, since React needs the same hooks in the same order on every
  // render.
  const t = useText();
  if (!account)
    return (
      <InvoiceCard>
        <InfoLine icon={Images.APPT_CREDIT} text={t('InvoiceScreen.noBankInformation')} />
      </InvoiceCard>
    );

  // Some of the labels bring their colon along, others don't.
  const line = (label: TextKey, value: string) => `${t(label).replace(/:?\s*$/, '')}: ${value}`;

  // The toast waits for the clipboard, so it doesn't appear if writing fails.
  const copy = async () => {
    await setStringAsync(account.bank_number);
    CallService.showToast(t('InvoiceScreen.copyBankNumber'));
  };

  // InfoLine drops a line without text, but the label and colon are always part of it here, so an
  // empty branch still shows its label.
  return (
    <InvoiceCard>
      <InfoLine
        isBold
        icon={Images.APPT_CREDIT}
        text={line('InvoiceScreen.bankName', account.bank_name)}
      />
      <InfoLine text={line('InvoiceScreen.bankNumber', account.bank_number)}>
        <Pressable role="button" hitSlop={12} onPress={copy}>
          <Text style={styles.copy}>{t('InvoiceScreen.copy')}</Text>
        </Pressable>
      </InfoLine>
      <InfoLine text={line('InvoiceScreen.bankAccount', account.bank_account)} />
      <InfoLine text={line('InvoiceScreen.bankBranch', account.bank_branch)} />
    </InvoiceCard>
  );
};

const styles = StyleSheet.create({
  copy: { color: getColor('gray-text'), fontFamily: FontPicker.bold },
});
