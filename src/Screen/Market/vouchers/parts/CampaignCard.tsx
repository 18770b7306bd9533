/*
 * Draws a campaign as an icon, a dashed line and a column of centred texts. Name, description and
 * dates each appear only if the campaign has them, so the column may shrink to nothing while the
 * card keeps its minimum height. The dates need both ends: a campaign without an end shows no
 * start either.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { VoucherCampaign } from '../../../../api/records/vouchers';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { dayText } from '../records';

/** A campaign, drawn as a ticket. */
export const CampaignCard = ({ name, description, start_date, end_date }: VoucherCampaign) => (
  <View style={styles.card}>
    <Image source={Images.ticket} tintColor={Colors.white} style={styles.tag} />
    <View style={styles.perforation} />
    <View style={styles.texts}>
      {name ? (
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      ) : null}
      {description ? (
        <Text numberOfLines={2} style={styles.text}>
          {description}
        </Text>
      ) : null}
      {start_date && end_date ? (
        <View style={styles.dates}>
          <Image source={Images.CALENDAR_SOLID_WHITE} style={styles.calendar} />
          <Text style={styles.text}>
            {dayText(start_date)} - {dayText(end_date)}
          </Text>
        </View>
      ) : null}
    </View>
  </View>
);

/**
 * The plain `backgroundColor` keeps the white texts readable wherever the gradient isn't drawn.
 * `perforation` has no content, and `card` centres its children, so without `alignSelf: 'stretch'`
 * the line would have no height; at the minimum of 104 its margins leave it 80.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Colors.blue_5,
    backgroundImage: `linear-gradient(90deg, ${Colors.blue_5}, ${Colors.blue_1})`,
    borderRadius: 16,
    flexDirection: 'row',
    marginHorizontal: 16,
    marginTop: 12,
    minHeight: 104,
  },
  tag: { height: 32, margin: 20, width: 32 },
  perforation: {
    alignSelf: 'stretch',
    borderColor: Colors.white,
    borderLeftWidth: 2,
    borderStyle: 'dashed',
    marginVertical: 12,
    opacity: 0.6,
  },
  texts: { alignItems: 'center', flex: 1, gap: 6, padding: 12 },
  name: { ...whiteTexts.heading, textAlign: 'center' },
  text: { ...whiteTexts.quiet, textAlign: 'center' },
  dates: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  calendar: { height: 16, width: 16 },
});
