/*
 * Lists the circles whose answer to the doctor's request is still out. It is built like the list
 * of invitations, with the same `useAnswer`, and shows the overlay while that hook is busy.
 */
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { useMyCircles } from '../queries';
import CircleListItem from '../shared/CircleListItem';
import { useAnswer } from './useAnswer';

/** The circles that the doctor has asked to let him in. */
export default function CircleWaiting() {
  const t = useText();
  const pages = useMyCircles('waiting');

  // `accept` is left out: on his own request, the doctor can only back out, through `decline`.
  const { isBusy, decline } = useAnswer();
  return (
    <ScreenFrame style={{ backgroundColor: Colors.gray_100 }}>
      <HeaderCustom showBack title={t('CircleWaiting.waitingCircle')} />
      <PagedList
        pages={pages}
        renderRow={(circle) => <CircleListItem type="waiting" item={circle} onReject={decline} />}
        contentStyle={{ paddingVertical: 16 }}
      />
      {isBusy ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}
