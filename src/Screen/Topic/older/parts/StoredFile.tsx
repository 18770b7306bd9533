/*
 * Puts a file on the server into a `FileTile` with two ways to fetch it: a tap on the tile opens
 * it, and the button at the right saves it. Both go through `load`, which differs only in the flag
 * it gets.
 */
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { avatarUrl } from '../../../../utils/avatarUrl';
import { downloadFile } from '../../../../utils/files/downloadFile';
import { getExtensionFromRemoteFile, getFileName } from '../../../../utils/files/fileTypes';
import { showAlert } from '../../../../utils/showAlert';
import { FileTile } from './FileTile';

type Props = {
  path?: string;
  name?: string;
  /** The file's name among the downloads */
  savedName?: string;
  /**
   * Passed on as it is: undefined makes `FileTile` use its own default of half the width.
   */
  share?: number;
  /** Whose file it is */
  patient: string | undefined;
};

/** A document on the server: opens with a tap, or goes to the downloads. */
export const StoredFile = ({
  path = '',
  name = getFileName(path),
  savedName = name,
  share,
  patient,
}: Props) => {
  const t = useText();
  const { isInFront } = useOwnScreen();
  // An empty path ends in an alert. Otherwise `savedName` goes along only when saving, and null
  // when opening. The download isn't awaited.
  const load = (opens: boolean) => {
    if (!path) return showAlert('common.alertContent.alertDocument');
    void downloadFile(avatarUrl(path).uri, opens, opens ? null : savedName, {
      isAwaited: isInFront,
      patient,
    });
  };
  return (
    <FileTile
      name={name}
      kind={getExtensionFromRemoteFile(path)}
      share={share}
      onPress={() => load(true)}
    >
      <IconButton
        icon={Images.DOWNLOAD_SQUARE}
        label={`${t('common.download')}: ${name}`}
        onPress={() => load(false)}
      />
    </FileTile>
  );
};
