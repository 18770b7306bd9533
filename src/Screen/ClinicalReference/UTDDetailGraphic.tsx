/*
 * Loads the graphics that belong to the route's `listId` and shows them one below the other. Each
 * one's HTML goes through `withPictures` before it is drawn, as the text of a topic does.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { HtmlView } from '../../Components/texts/HtmlView';
import { windowWidth } from '../../utils/window';
import { graphicLooks } from './parts/looks';
import { ReadingPage } from './parts/ReadingPage';
import { useGraphics } from './queries';
import { withPictures } from './records';
import type { ClinicalReferenceParams } from './routes';

/** Figures and tables of a topic, each with its legend and source. */
export default function UTDDetailGraphic() {
  const { listId } = useRoute<RouteProp<ClinicalReferenceParams, 'UTDDetailGraphic'>>().params;
  // A graphic without HTML is passed on as an empty string, so it leaves just its padding and
  // doesn't stop the others from showing.
  return (
    <ReadingPage title="UpToDate Graphic" query={useGraphics(listId)}>
      {(graphics) =>
        graphics.map(({ index, imageHtml }) => (
          <View key={index} style={styles.graphic}>
            <HtmlView
              html={withPictures(imageHtml ?? '')}
              looks={graphicLooks}
              width={windowWidth - 48}
            />
          </View>
        ))
      }
    </ReadingPage>
  );
}

const styles = StyleSheet.create({ graphic: { paddingBottom: 12 } });
