import { StyleSheet, Text, View } from 'react-native';
import type { Person } from '../../../../api/records/patients';
import type { Loading } from '../../../../Components/lists/Loaded';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { windowWidth } from '../../../../utils/window';
import { DetailList } from './DetailList';

type Props = { family: Loading<Person[]> };

export const PatientFamilySection = ({ family }: Props) => (
  <DetailList
    tx="common.parentInfor"
    list={family}
    empty="common.noInformation"
    renderRow={({ name, parent_type, avatar, user }) => (
      <View style={styles.row}>
        <Avatar path={avatar || user?.avatar} fallback={Images.AVATAR} size={windowWidth * 0.108} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={textStyles.heading}>
            {name}
          </Text>
          <Text numberOfLines={2} style={textStyles.quiet}>
            {parent_type}
          </Text>
        </View>
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
