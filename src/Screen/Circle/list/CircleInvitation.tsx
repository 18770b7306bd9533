/*
 * Lists the doctor's pending circles and lets him accept or decline each. `useMyCircles` feeds the
 * list, `useAnswer` supplies both actions, and its one `isBusy` brings up the overlay for the
 * whole screen, whichever row was pressed.
 */
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { withAnyCount } from '../../../utils/counts';
import { useMyCircles } from '../queries';
import CircleListItem from '../shared/CircleListItem';
import { useAnswer } from './useAnswer';

/** The circles that have invited the doctor. */
export default function CircleInvitation() {
  const t = useText();
  const pages = useMyCircles('pending');
  // May be undefined, hence the `rows?.length` in the title: `withAnyCount` is then called without
  // a count.
  const { rows } = pages;
  const { isBusy, accept, decline } = useAnswer();
  return (
    <ScreenFrame style={{ backgroundColor: Colors.gray_100 }}>
      <HeaderCustom
        showBack
        title={withAnyCount(t('CircleInvitation.invitations'), rows?.length)}
      />
      <PagedList
        pages={pages}
        renderRow={(circle) => (
          <CircleListItem type="pending" item={circle} onAccept={accept} onReject={decline} />
        )}
        contentStyle={{ paddingVertical: 16 }}
      />
      {isBusy ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}
