/*
 * Shows the contact's name and phone number from a present or earlier state of a plan.
 */
import { View } from 'react-native';
import type { CareplanHistoryEntry } from '../../../../api/records/carePlans';
import { InfoRow } from './InfoRow';

type Props = { carePlan: CareplanHistoryEntry };

/** Whom the doctor can ask about the patient. */
export const ContactsTab = ({ carePlan }: Props) => {
  const { contact_name, contact_relationship, contact_phone } = carePlan;
  // “Lan” and “mother” give “Lan (mother)”. Without a name the relationship isn't shown either.
  const relationship = contact_relationship ? ` (${contact_relationship})` : '';
  return (
    <View>
      <InfoRow tx="common.fullname" value={contact_name && contact_name + relationship} />
      <InfoRow tx="common.phoneNumber" value={contact_phone} />
    </View>
  );
};
