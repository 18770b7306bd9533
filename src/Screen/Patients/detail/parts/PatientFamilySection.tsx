/*
 * Lists the persons loaded for the patient's account, each with picture, name and relation. The
 * relation is worded according to whose page this is, the account holder's or that of one of his
 * family.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Person } from '../../../../api/records/patients';
import type { Loading } from '../../../../Components/lists/Loaded';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { windowWidth } from '../../../../utils/window';
import { pictureOf } from '../../records';
import { DetailList } from './DetailList';

type Props = { patient: Person; family: Loading<Person[]> };

/** Those whom the patient's account holds, each with his relation to its holder. */
export const PatientFamilySection = ({ patient, family }: Props) => {
  const t = useText();
  // A `parent_type` on the patient means that he is one of the family, and `user` is then the
  // holder. With Hoa as holder, a member shows "Husband of Hoa" on Hùng's page but plain "Husband"
  // on Hoa's own, where this is undefined.
  const holder = patient.parent_type ? patient.user?.name : undefined;

  /** On the page of one of the family, "husband" alone would be his own. */
  const relationOf = ({ parent_type }: Person) =>
    holder && parent_type
      ? t('PatientDetailScreen.relationTo', { relation: parent_type, name: holder })
      : parent_type;

  // The text for an empty list also covers a patient without an account, for whom `useFamily`
  // gives no rows.
  return (
    <DetailList
      tx="common.parentInfor"
      list={family}
      empty="common.noInformation"
      renderRow={(member) => (
        <View style={styles.row}>
          <Avatar path={pictureOf(member)} fallback={Images.AVATAR} size={windowWidth * 0.108} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={textStyles.heading}>
              {member.name}
            </Text>
            <Text numberOfLines={2} style={textStyles.quiet}>
              {relationOf(member)}
            </Text>
          </View>
        </View>
      )}
    />
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
