/*
 * Puts the profile editor under a header with a way back. The header stands outside Loaded, so it
 * doesn't depend on the query, while the editor is built from the record handed to the callback.
 */
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { Loaded } from '../../Components/lists/Loaded';
import { useText } from '../../i18n/useText';
import { ProfileEditor } from './parts/ProfileEditor';
import { useProfile } from './queries';

export default function AccountDetail() {
  const t = useText();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('AccountDetail.title')} />
      <Loaded query={useProfile()}>{(me) => <ProfileEditor me={me} />}</Loaded>
    </ScreenFrame>
  );
}
