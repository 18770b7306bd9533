import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { NoConnectionView } from '../../Components/lists/NoConnectionView';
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
