import { StyleSheet, Text, View } from 'react-native';
import type { Person } from '../../../../api/records/appointments';
import type { Loading } from '../../../../Components/lists/Loaded';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { Colors, getColor } from '../../../../utils/colors';
import { windowWidth } from '../../../../utils/window';
import { DetailList } from './DetailList';

type Props = { parentInfor: Loading<Person[]> };

export const PatientFamilySection = ({ parentInfor }: Props) => (
  <DetailList
    tx="common.parentInfor"
    list={parentInfor}
    empty="common.noInformation"
    renderRow={({ name, parent_type, avatar, user }) => (
      <View style={styles.row}>
        <Avatar path={avatar || user?.avatar} fallback={Images.AVATAR} size={windowWidth * 0.108} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={2} style={styles.relation}>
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
  name: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: 16 },
  relation: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: 14 },
});
