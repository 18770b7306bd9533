/*
 * Shows the pictures attached to a test result as captioned thumbnails and opens the pressed one
 * in a viewer. The pressed picture is the one piece of state: setting it mounts the viewer, and
 * closing the viewer clears it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TestResultDetail } from '../../../../api/records/monitoring';
import type { GivenId } from '../../../../api/records/values';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { PictureViewer } from '../../../../Components/pictures/PictureViewer';
import { Thumbnail } from '../../../../Components/pictures/Thumbnail';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { avatarUrl } from '../../../../utils/avatarUrl';
import { Colors } from '../../../../utils/colors';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { DAY } from '../../../../utils/timeFormats';
import { usePatientName } from '../../../Careplan/queries';

type Props = { pictures: TestResultDetail['document']; planId: GivenId };

export const ResultPictures = ({ pictures, planId }: Props) => {
  const t = useText();
  // The viewer covers the screen's header, so it has to name the patient itself.
  const patient = usePatientName({ planId });
  // Null means that no picture is open.
  const [zoomed, setZoomed] = useState<{ uri: string } | null>(null);

  // The viewer gets a list of one picture, so it doesn't lead on to the neighbours.
  return (
    <View style={styles.section}>
      <TranslatedText role="heading" tx="TestDetail.image" style={textStyles.heading} />
      <View style={styles.pictures}>
        {pictures.map(({ link, content, created_at }, index) => {
          // Skipped here and not filtered out beforehand, so the index in the key stays the place
          // in the full list.
          if (!link) return null;
          // Serves as the visible text and as the label of the button, since the thumbnail's own
          // alt is empty.
          const caption = content || t('TestDetail.noContent');
          // The thumbnail and the viewer share this source, so both show the same address.
          const source = avatarUrl(link);
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: a file may be attached twice
            <View key={index} style={styles.picture}>
              <Touchable aria-label={caption} onPress={() => setZoomed(source)}>
                <Thumbnail alt="" source={source} style={styles.image} />
              </Touchable>
              <TranslatedText text={caption} style={textStyles.text} />
              <TranslatedText
                text={created_at ? hospitalTime(created_at).format(DAY) : 'dd/mm/yyyy'}
                style={textStyles.quiet}
              />
            </View>
          );
        })}
      </View>
      {zoomed ? (
        <PictureViewer pictures={[zoomed.uri]} caption={patient} onClose={() => setZoomed(null)} />
      ) : null}
    </View>
  );
};

/**
 * Side of the square thumbnail and width of its column, so a long caption wraps below the picture.
 * It has to stand before the styles, which read it while the module loads.
 */
const SIZE = 150;

const styles = StyleSheet.create({
  section: { gap: 12, padding: 16 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  picture: { gap: 4, width: SIZE },
  image: { backgroundColor: Colors.primary_50, borderRadius: 10, height: SIZE, width: SIZE },
});
