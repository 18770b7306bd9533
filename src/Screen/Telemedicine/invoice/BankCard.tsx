/*
 * Shows the account that a patient transfers money to, as a card on the invoice page. The card
 * picks the clinic to ask about and leaves waiting and failure to Loaded. An account that arrives
 * is spread into lines of text with a copy button, while null counts as an answer too and gives
 * the line about missing bank information.
 */
import { Image, StyleSheet } from 'react-native';
import type { BankAccount } from '../../../api/records/appointments';
import type { Id } from '../../../api/records/values';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Card } from '../../../Components/frame/Card';
import { Loaded } from '../../../Components/lists/Loaded';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { getColor } from '../../../utils/colors';
import { copyText } from '../../../utils/copyText';
import { InfoLine, Value } from '../parts/InfoLine';
import { useBankAccount } from './queries';

/** Where the patient transfers the money to: the clinic that he visits, whatever else is open. */
export const BankCard = ({ clinicId }: { clinicId?: Id }) => {
  const t = useText();
  // Stands in only when the invoice names no clinic. A falsy id ends as null in useBankAccount,
  // without a request.
  const workspaceId = useWorkspaceId();
  const none = <InfoLine icon={Images.APPT_CREDIT} text={t('InvoiceScreen.noBankInformation')} />;
  return (
    <Card>
      <Loaded isPart query={useBankAccount(clinicId ?? workspaceId)}>
        {(account) => (account ? <AccountLines {...account} /> : none)}
      </Loaded>
    </Card>
  );
};

const AccountLines = ({ bank_name, bank_number, bank_account, bank_branch }: BankAccount) => {
  // The pattern cuts a closing colon and blanks, so "Bank" and "Bank: " both give "Bank: Sông
  // Tiền". A null value leaves the part after the colon empty.
  const t = useText();
  // Some of the labels bring their colon along, others don't.
  const line = (label: TextKey, value: string | null) =>
    `${t(label).replace(/:?\s*$/, '')}: ${value ?? ''}`;

  return (
    <>
      <InfoLine isBold icon={Images.APPT_CREDIT} text={line('InvoiceScreen.bankName', bank_name)} />
      <InfoLine text={line('InvoiceScreen.bankNumber', bank_number)}>
        <Touchable onPress={() => void copyText(bank_number)} style={styles.copy}>
          <Value text={t('InvoiceScreen.copy')} color="gray-text" />
          <Image source={Images.COPY} tintColor={getColor('gray-text')} style={styles.copyIcon} />
        </Touchable>
      </InfoLine>
      <InfoLine text={line('InvoiceScreen.bankAccount', bank_account)} />
      {bank_branch ? <InfoLine text={line('InvoiceScreen.bankBranch', bank_branch)} /> : null}
    </>
  );
};

/**
 * The margins take 24 off the 44 of touch height, so the button adds only 20 to its line.
 */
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
