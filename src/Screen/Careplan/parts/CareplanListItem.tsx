/*
 * Draws one care plan as a row with the patient's picture and name and the plan's title, and opens
 * the plan when pressed. Whether it is unread is worked out from the plan at each drawing and kept
 * in no state. So once `onPress` has changed the plan in the loaded lists, the row changes its
 * look by itself.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { PersonDisease } from '../../../api/records/carePlans';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { pictureOf } from '../../Patients/records';
import { isUnread, planTitle } from '../records';

type Props = {
  item: PersonDisease;
  /** Called before the plan opens. */
  onPress: (id: number) => void;
};

export const CareplanListItem = ({ item, onPress }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { id, person_id, person } = item;
  // True if the doctor has never opened the plan or its health or diary flag is 1. A new document
  // alone leaves the row in its quiet colours.
  const unread = isUnread(item);

  const open = () => {
    onPress(id);
    navigate('CareplanParticipatingDetail', { person_diseases_id: id, person_id });
  };

  return (
    <Touchable onPress={open} style={[styles.card, unread && styles.unreadCard]}>
      <Avatar path={pictureOf(person)} fallback={Images.DEFAULT_USER} size={42} />
      <View style={styles.texts}>
        <Text
          numberOfLines={1}
          style={[textStyles.strong, unread ? styles.unreadName : styles.readName]}
        >
          {person?.name || t('common.noName')}
        </Text>
        <Text numberOfLines={2} style={[textStyles.quiet, unread && styles.unreadPlan]}>
          {planTitle(item, t)}
        </Text>
      </View>
    </Touchable>
  );
};

/**
 * The least height fits the picture exactly: 42 for it, twice 16 of padding and twice 1 of border
 * make 76. A title of two lines may make the row taller.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Colors.gray_50,
    borderColor: Colors.gray_100,
    borderRadius: 24,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    marginBottom: 8,
    marginHorizontal: 16,
    minHeight: 76,
    padding: 16,
  },
  unreadCard: { backgroundColor: Colors.white, borderColor: Colors.gray_300 },
  texts: { flex: 1, gap: 4 },
  readName: { color: Colors.gray_600 },
  unreadName: { color: Colors.gray_800, fontFamily: FontPicker.Inter.bold },
  unreadPlan: { color: Colors.gray_785, fontFamily: FontPicker.Inter.medium },
});
