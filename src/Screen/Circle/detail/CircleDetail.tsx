/*
 * Loads a circle by the id in the route and hands it to `CircleHub`, which brings its own frame
 * and header. Until there is a circle, a plain frame shows the state of the query.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import type { CircleParams } from '../routes';
import { CircleHub } from './CircleHub';
import { useHub } from './useHub';

export default function CircleDetail() {
  const t = useText();
  const { params } = useRoute<RouteProp<CircleParams, 'CircleDetail'>>();
  const query = useHub(params.circle_id ?? '', !!params.isMember);
  // Data comes before the query's state, so `Loaded` below gets a query without a circle, and its
  // child can say that the circle is gone.
  if (query.data) return <CircleHub circle={query.data} isMember={params.isMember} />;
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('CircleDetail.title')} />
      <Loaded query={query}>{() => <EmptyList label={t('circle.gone')} />}</Loaded>
    </ScreenFrame>
  );
}
