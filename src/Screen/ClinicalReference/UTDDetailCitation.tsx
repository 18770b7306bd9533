/*
 * Lists the citations behind a reference mark in a topic. The route gives the topic's slug and the
 * range of numbers, which together select what is loaded, and each citation found gets its own
 * block under a heading.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import { textStyles } from '../../Components/texts/textStyles';
import { CitationBlock } from './parts/CitationBlock';
import { ReadingPage } from './parts/ReadingPage';
import { useCitations } from './queries';
import type { ClinicalReferenceParams } from './routes';

/** What the articles say that a passage refers to. */
export default function UTDDetailCitation() {
  const { slug, citation_range } =
    useRoute<RouteProp<ClinicalReferenceParams, 'UTDDetailCitation'>>().params;
  // Anything from a question mark on is cut off, so "3,4?x" becomes "3,4".
  const range = citation_range.split('?')[0] ?? '';
  const query = useCitations(slug, range);
  // Empty until the answer is there, so the page title gains the topic's name after loading.
  const topic = query.data?.topicInfo?.translatedTopicInfos?.[0]?.title ?? '';
  const title = `References ${range} of ${topic}`;
  return (
    <ReadingPage title={title} query={query}>
      {(found) => (
        <>
          <Text role="heading" style={styles.title}>{`Medline ® Abstracts for ${title}`}</Text>
          {found?.citations?.map((citation) => (
            <CitationBlock key={citation.index} citation={citation} />
          ))}
        </>
      )}
    </ReadingPage>
  );
}

const styles = StyleSheet.create({
  title: { ...textStyles.large, marginBottom: 24 },
});
