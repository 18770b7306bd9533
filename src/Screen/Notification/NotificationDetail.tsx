/*
 * Shows a single notice in full: title, time and text. The whole notice comes with the route, so
 * this screen requests nothing itself. A campaign without a web address to open ends up here, for
 * example.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { hospitalNow, hospitalTime } from '../../utils/hospitalClock';
import { DAY, TIME } from '../../utils/timeFormats';
import { LinkedText } from './parts/LinkedText';
import { textOf, titleOf } from './records';
import type { NotificationParams } from './routes';

export default function NotificationDetail() {
  const t = useText();
  const { item } = useRoute<RouteProp<NotificationParams, 'NotificationDetail'>>().params;
  const { created_at } = item;
  // Stands in for the time of a notice that carries none. The function itself is passed, not its
  // result, so React calls it only for the first rendering; the time shown then stays the same
  // however often the screen is drawn again.
  const [openedAt] = useState(hospitalNow);

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('NotificationScreen.notiDetail')} />
      <ScrollView contentContainerStyle={styles.page}>
        <TranslatedText role="heading" text={titleOf(item)} style={textStyles.title} />
        <TranslatedText
          text={(created_at ? hospitalTime(created_at) : openedAt).format(`${TIME}, ${DAY}`)}
          style={textStyles.quiet}
        />
        <LinkedText text={textOf(item)} style={styles.text} linkStyle={styles.link} />
      </ScrollView>
    </ScreenFrame>
  );
}

/**
 * `text` starts from the shared reading style, so its own padding has to follow the spread to win
 * over one set there.
 */
const styles = StyleSheet.create({
  page: { gap: 8, padding: 24 },
  text: { ...textStyles.reading, paddingTop: 8 },
  link: { color: Colors.blue_550 },
});
