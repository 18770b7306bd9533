import { EmptyList } from '../../Components/EmptyList';
import { ScreenFrame } from '../../Components/ScreenFrame';
import { useText } from '../../i18n/useText';
import { HomeHeader } from './parts/HomeHeader';
import { useHasUnreadNotices } from './queries';

export default function DefaultHome() {
  const t = useText();
  const hasUnread = useHasUnreadNotices();
  return (
    <ScreenFrame>
      <HomeHeader hasUnread={hasUnread} />
      <EmptyList label={t('common.comingSoon')} />
    </ScreenFrame>
  );
}
