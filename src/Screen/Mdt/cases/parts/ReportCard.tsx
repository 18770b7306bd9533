/*
 * Renders a report as a tappable card with a title, its conclusion and, if there is one, its
 * decision. Both texts go through RichText because they may contain markup. The card holds no
 * state; opening the paper is left to the parent.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Card } from '../../../../Components/frame/Card';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';
import { showAlert } from '../../../../utils/showAlert';
import { Fact } from '../../parts/Fact';
import { RichText } from '../../parts/RichText';

type Props = {
  tx: TextKey;
  /** May hold HTML, as `decision` may. */
  conclusion?: string;
  /**
   * Without a decision, its whole line is left out. The conclusion differs: its label stays on the
   * card even when the text is missing or empty.
   */
  decision?: string;
  /**
   * If it is missing or empty, a tap shows an alert instead of opening the paper.
   */
  url?: string;
  /**
   * Called just with a url that isn't empty, so the parent needn't check it again.
   */
  onOpen: (url: string) => void;
};

/** What a signed report says; a tap opens the paper itself. */
export const ReportCard = ({ tx, conclusion, decision, url, onOpen }: Props) => (
  <Card
    onPress={() => (url ? onOpen(url) : showAlert('CircleDetail.CircleDocument.alertFile'))}
    style={styles.card}
  >
    <View style={styles.head}>
      <Image source={Images.PDF_ICON} resizeMode="contain" style={styles.icon} />
      <TranslatedText tx={tx} style={styles.title} />
    </View>
    <Fact tx="DisciplinaryDiseaseDetail.conclusion">
      {conclusion ? <RichText html={conclusion} /> : undefined}
    </Fact>
    {decision ? (
      <Fact tx="DisciplinaryDiseaseDetail.decision">
        <RichText html={decision} />
      </Fact>
    ) : null}
  </Card>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.primary_50,
    borderColor: Colors.blue_primary,
    gap: 12,
  },
  head: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  icon: { height: 32, width: 32 },
  title: { ...textStyles.heading, color: Colors.blue_primary, flex: 1 },
});
