/*
 * Shows a short label in an otherwise empty frame, with a back header only where another screen
 * lies below.
 */
import { useNavigationState } from '@react-navigation/native';
import { ScreenFrame } from '../Components/frame/ScreenFrame';
import { HeaderCustom } from '../Components/headers/HeaderCustom';
import { EmptyList } from '../Components/lists/EmptyList';
import { useText } from '../i18n/useText';

/** Stands in for a screen that isn't built yet. */
export const ComingSoonScreen = () => {
  const t = useText();
  // In a tab navigator the index is the chosen tab's position, not a depth, so the type is checked
  // too.
  const isAboveOthers = useNavigationState((state) => state.type === 'stack' && state.index > 0);
  return (
    <ScreenFrame>
      {isAboveOthers ? <HeaderCustom showBack /> : null}
      <EmptyList label={t('common.comingSoon')} />
    </ScreenFrame>
  );
};
