import { View } from 'react-native';
import type { CareplanHistoryEntry } from '../../../../api/records/carePlans';
import { textAuthor } from '../../records';
import { InfoRow } from './InfoRow';

type Props = { carePlan: CareplanHistoryEntry };

/** Whom the doctor can ask about the patient. */
export const ContactsTab = ({ carePlan }: Props) => {
  const { contact_name, contact_relationship, contact_phone } = carePlan;
  const relationship = contact_relationship ? ` (${contact_relationship})` : '';
  return (
    <View>
      <InfoRow
        tx="common.fullname"
        value={contact_name && contact_name + relationship}
        author={textAuthor('contact_name', carePlan)}
      />
      {/* Who answers there may be nobody of the family. */}
      <InfoRow
        tx="common.phoneNumber"
        value={contact_phone}
        author={textAuthor('contact_phone', carePlan)}
      />
    </View>
  );
};
