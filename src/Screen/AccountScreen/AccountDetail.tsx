/*
 * Loads the doctor's record and shows the editor once it is there. Without a record it shows a
 * loading overlay during a fetch and an offer to reload otherwise. A later refetch leaves the
 * editor in place, since `me` is checked first.
 */
import { HeaderCustom } from '../../Components/Header/HeaderCustom';
import { LoadingOverlay } from '../../Components/Loading/LoadingOverlay';
import { NoConnectionView } from '../../Components/NoConnectionView';
import { ScreenFrame } from '../../Components/ScreenFrame';
import { useText } from '../../i18n/useText';
import { ProfileEditor } from './parts/ProfileEditor';
import { useProfile } from './queries';

export default function AccountDetail() {
  const t = useText();
  const { data: me, isFetching, refetch } = useProfile();

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('AccountDetail.title')} />
      {me ? <ProfileEditor me={me} /> : null}
      {me || isFetching ? null : <NoConnectionView onReload={refetch} />}
      {!me && isFetching ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}
