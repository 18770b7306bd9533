import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { HtmlView } from '../../Components/texts/HtmlView';
import { navigate } from '../../navigation/navigationService';
import { showToast } from '../../utils/showToast';
import { windowWidth } from '../../utils/window';
import { topicLooks } from './parts/looks';
import { ReadingPage } from './parts/ReadingPage';
import { useReferenceTopic } from './queries';
import { targetOf, withPictures } from './records';
import type { ClinicalReferenceParams } from './routes';

const follow = (address: string, slug: string) => {
  const target = targetOf(address, slug);
  if (target === 'unknown') showToast(false, 'success', "Can't open link");
  else if (target !== 'nothing') navigate(target.route, target.params as never);
};

export default function UTDDetail() {
  const { slug, title } = useRoute<RouteProp<ClinicalReferenceParams, 'UTDDetail'>>().params;
  const topic = useReferenceTopic(slug);
  const body = topic.data?.bodyHtml;
  const html = useMemo(() => withPictures(body ?? ''), [body]);
  const onLink = useCallback((address: string) => follow(address, slug), [slug]);
  return (
    <ReadingPage title={title || 'UpToDate'} query={topic}>
      {() => <HtmlView html={html} looks={topicLooks} width={windowWidth - 48} onLink={onLink} />}
    </ReadingPage>
  );
}
