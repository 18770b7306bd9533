/*
 * Shows a reference topic as HTML and decides where its links lead. The route's `slug` picks the
 * topic to load, and pressed links are resolved against that same slug.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { HtmlView } from '../../Components/texts/HtmlView';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { tell } from '../../utils/tell';
import { windowWidth } from '../../utils/window';
import { topicLooks } from './parts/looks';
import { ReadingPage } from './parts/ReadingPage';
import { useReferenceTopic } from './queries';
import { targetOf, withPictures } from './records';
import type { ClinicalReferenceParams } from './routes';

export default function UTDDetail() {
  const { navigate } = useOwnScreen();
  const {
    slug,
    title,
    depth = 0,
  } = useRoute<RouteProp<ClinicalReferenceParams, 'UTDDetail'>>().params;
  const topic = useReferenceTopic(slug);
  const body = topic.data?.bodyHtml;
  // Kept until the body changes, so that other renders hand `HtmlView` the same string.
  const html = useMemo(() => withPictures(body ?? ''), [body]);
  const onLink = useCallback(
    (address: string) => {
      // A string means that there is no screen to open: 'unknown' is told to the reader, other
      // strings end here silently. Otherwise it names a route and its params.
      const target = targetOf(address, slug);
      if (target === 'unknown') tell("Can't open link", { at: 'bottom' });
      if (typeof target === 'string') return;
      // Topics link to further topics, so each one opened from here is counted one deeper: from
      // depth 0 the next gets 1.
      if (target.route === 'UTDDetail')
        navigate(target.route, { ...target.params, depth: depth + 1 });
      else navigate(target.route, target.params as never);
    },
    [slug, depth, navigate],
  );
  return (
    <ReadingPage title={title || 'UpToDate'} query={topic}>
      {() => <HtmlView html={html} looks={topicLooks} width={windowWidth - 48} onLink={onLink} />}
    </ReadingPage>
  );
}
