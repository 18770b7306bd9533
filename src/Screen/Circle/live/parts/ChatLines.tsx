import { FlashList } from '@shopify/flash-list';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { moment } from '../../../../utils/dates';
import { normalize } from '../../../../utils/normalize';
import { useNow } from '../useEvery';
import type { ChatLine } from '../useStreamRoom';

/** The newest stands at the bottom, and stays in sight for who hasn't scrolled back. */
export const ChatLines = ({ lines }: { lines: ChatLine[] }) => (
  <View role="log" style={styles.box}>
    <FlashList
      data={lines}
      // Their times are told from now.
      extraData={useNow()}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <Line line={item} />}
      maintainVisibleContentPosition={{ autoscrollToBottomThreshold: 0.3 }}
      contentContainerStyle={styles.lines}
    />
  </View>
);

/** Words for what was said today, else the day */
const timeOf = (time: Date) => {
  const said = moment(time);
  return Math.abs(moment().diff(said, 'day')) < 1
    ? said.subtract(30, 'second').fromNow()
    : said.format('D/M/YYYY');
};

const Line = ({ line: { name, text, time, avatar } }: { line: ChatLine }) => (
  <View style={styles.line}>
    <Avatar path={avatar} fallback={Images.DEFAULT_USER} size={24} />
    <View style={styles.texts}>
      <Text style={styles.about}>{`${name} • ${timeOf(time)}`}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: { flex: 1 },
  lines: { paddingHorizontal: 16, paddingVertical: 8 },
  line: { flexDirection: 'row', gap: 10, paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
  about: { color: Colors.neutral_60, fontFamily: FontPicker.normal, fontSize: normalize(12) },
  text: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
    lineHeight: normalize(21),
  },
});
