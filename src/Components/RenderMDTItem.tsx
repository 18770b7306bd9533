import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { UpcomingMeeting } from '../api/records/identity';
import { FontPicker } from '../Image/FontPicker';
import { useText } from '../i18n/useText';
import { navigate } from '../navigation/navigationService';
import { store } from '../store/store';
import { Colors, getColor } from '../utils/colors';
import { moment } from '../utils/dates';
import { normalize } from '../utils/normalize';
import { nomralizeString } from '../utils/text';

const MEETING = 1;
const DAILY = 1;
const WEEKLY = 2;

const logOpened = ({ id, title }: UpcomingMeeting) => {
  const session = store.getState().authStackReducer.auth_stack;
  $amp.logEvent('Open MTD room', {
    Screen: 'Home',
    'doctor id': session?.doctorID ?? 'no id',
    'doctor name': session?.name ?? ' no name',
    timestamp: new Date().toString(),
    'room id': id ?? 'no id',
    'room name': title ?? 'no name',
  });
};

const open = (item: UpcomingMeeting) => {
  logOpened(item);
  navigate('DisciplinaryDetailScreen', { item, is_meeting: item.type === MEETING });
};

/** A coming meeting or case meeting: when it is, what it is about, and where. */
export const RenderMDTItem = ({ item }: { item: UpcomingMeeting }) => {
  const t = useText();
  const { time, date, repeat_type, title, workspace_name } = item;

  const repetition = () => {
    if (repeat_type === DAILY) return t('calendar.everyDay');
    if (repeat_type === WEEKLY) return t('calendar.everyWeek');
    return date ? moment(date).format('DD/MM/YY') : '';
  };

  return (
    <Pressable
      role="button"
      onPress={() => open(item)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.when}>
        <Text style={styles.time}>{time?.slice(0, 5)}</Text>
        {repeat_type === WEEKLY && date ? (
          // Vietnamese in every language, as on the hospital's own plan.
          <Text style={styles.day}>
            {nomralizeString(moment(date).locale('vi').format('dddd'))}
          </Text>
        ) : null}
        <Text style={styles.day}>{repetition()}</Text>
      </View>
      <View style={styles.what}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {workspace_name ? (
          <Text numberOfLines={1} style={styles.workspace}>
            {workspace_name}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
    flexDirection: 'row',
    minHeight: 72,
    paddingVertical: 12,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  when: {
    alignItems: 'center',
    borderRightColor: Colors.gray_300,
    borderRightWidth: 1,
    gap: 2,
    justifyContent: 'center',
    paddingHorizontal: 6,
    width: normalize(78),
  },
  time: {
    color: Colors.blue_primary,
    fontFamily: FontPicker.Inter.bold,
    fontSize: normalize(16),
  },
  day: {
    color: getColor('gray-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(12),
    textAlign: 'center',
  },
  what: {
    alignItems: 'flex-start',
    flex: 1,
    gap: 6,
    justifyContent: 'center',
    padding: 12,
    paddingVertical: 0,
  },
  title: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(15),
  },
  workspace: {
    backgroundColor: Colors.primary_50,
    borderRadius: 6,
    color: Colors.blue_primary,
    fontFamily: FontPicker.bold,
    fontSize: normalize(12),
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 3,
  },
});
