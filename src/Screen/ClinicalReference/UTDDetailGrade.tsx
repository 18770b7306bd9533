/*
 * Loads the explanation of one grade by the id in the route and shows its HTML.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { HtmlView } from '../../Components/texts/HtmlView';
import { windowWidth } from '../../utils/window';
import { gradeLooks } from './parts/looks';
import { ReadingPage } from './parts/ReadingPage';
import { useGrade } from './queries';
import type { ClinicalReferenceParams } from './routes';

/** What a grade of evidence means. */
export default function UTDDetailGrade() {
  const { gradeId } = useRoute<RouteProp<ClinicalReferenceParams, 'UTDDetailGrade'>>().params;
  // The 24 taken off the width is the margin of 12 on both sides, so change the two together.
  return (
    <ReadingPage title="UTDDetailGrade" margin={12} query={useGrade(gradeId)}>
      {(grade) => <HtmlView html={grade?.gradeHtml} looks={gradeLooks} width={windowWidth - 24} />}
    </ReadingPage>
  );
}
