/*
 * Lists the recorded changes of one plan, each as a card with its day and time. The plan's id
 * arrives as a route parameter and feeds both the patient header and the paged query. Pressing a
 * card opens the detail screen for that entry.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { Image, StyleSheet, Text } from 'react-native';
import { Card } from '../../../Components/frame/Card';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { PagedList } from '../../../Components/lists/PagedList';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { hospitalTime } from '../../../utils/hospitalClock';
import { LONG_DAY, TIME } from '../../../utils/timeFormats';
import type { CareplanParams } from '../routes';
import { PatientHeader } from '../shared/PatientHeader';
import { useCareplanHistory } from './queries';

/** The states that a plan has been in, by the time of the change. */
export default function CareplanHistory() {
  // The detail screen is given the whole entry as its `careplan` parameter, not just an id.
  const { navigate } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<CareplanParams, 'CareplanHistory'>>();
  // `PagedList` gets this result whole through `pages`, so nothing here handles the single pages.
  const history = useCareplanHistory(params.person_diseases_id);

  // The row key joins id and time of change, so entries that share an id stay apart as long as
  // their times differ.
  return (
    <ScreenFrame>
      <PatientHeader
        of={{ planId: params.person_diseases_id }}
        title={t('CareplanHistory.title')}
      />
      <PagedList
        pages={history}
        keyOf={({ id, created_at }) => `${id} ${created_at}`}
        renderRow={(entry) => {
          // Converted once and used for both lines of the card, so day and time agree. The locale
          // is fixed to Vietnamese: words in the date don't follow the app's language, while the
          // title from `t` does.
          const changedAt = hospitalTime(entry.created_at).locale('vi');
          return (
            <Card
              onPress={() => navigate('CareplanHistoryDetail', { careplan: entry })}
              style={styles.card}
            >
              <Text style={textStyles.strong}>{changedAt.format(LONG_DAY)}</Text>
              <Text style={styles.time}>{changedAt.format(TIME)}</Text>
              <Image source={Images.ARROW_RIGHT} resizeMode="contain" style={styles.arrow} />
            </Card>
          );
        }}
        contentStyle={styles.list}
      />
    </ScreenFrame>
  );
}

/**
 * The time has `flex: 1` and takes the width left between day and arrow, which pushes the arrow to
 * the card's right edge. `minHeight` rather than a fixed height lets a card grow with larger text.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: 24, paddingTop: 16 },
  card: {
    alignItems: 'center',
    backgroundColor: Colors.gray_30,
    borderColor: Colors.primary_50,
    flexDirection: 'row',
    marginBottom: 12,
    marginHorizontal: 16,
    minHeight: 56,
    paddingHorizontal: 16,
  },
  time: { ...textStyles.quiet, flex: 1 },
  arrow: { height: 20, width: 20 },
});
