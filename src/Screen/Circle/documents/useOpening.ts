import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import type { CircleAttachment } from '../../../api/records/circles';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { isImage } from '../../../utils/files/fileTypes';
import { isStudyReady } from '../../../utils/imagingStudy';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { openFile } from '../../Viewers/shared/openFile';

/** Opens a circle's files, each as its kind asks for. */
export const useOpening = () => {
  const screen = useOwnScreen();
  const [isBusy, setBusy] = useState(false);

  /**
   * Asks the back end for an address and shows it, unless the doctor has left the screen meanwhile.
   */
  const follow = async (
    ask: () => Promise<string | null | undefined>,
    show: (url: string) => void,
    refuse: () => void,
  ) => {
    setBusy(true);
    const url = await ask().catch(() => undefined);
    setBusy(false);
    if (!screen.isInFront()) return;
    if (url) show(url);
    else refuse();
  };

  const open = useOneAtATime(async ({ pac, file_name, url, name }: CircleAttachment) => {
    if (pac) {
      if (!isStudyReady(pac)) return;
      const { accession } = pac;
      await follow(
        () => backEnd().getMdtRoomDiseaseUrlPacs({ accession }),
        (page) => screen.navigate('WebViewScreen', { url: page, title: 'PACS' }),
        () => showAlert('common.alertContent.alertPacs'),
      );
    } else if (file_name)
      await follow(
        () => backEnd().getLinkDownloadAwsRc({ fileName: file_name }),
        (link) => openFile(screen, { url: link, title: name, canDownload: true }, setBusy),
        () => showAlert('CircleDetail.CircleDocument.alertFile'),
      );
    else if (url && isImage(url))
      screen.navigate('ImageViewer', { canDownload: true, url, title: name });
    else if (url) screen.navigate('WebViewer', { canOpenWeb: true, url, title: name || url });
  });

  return { isBusy, open };
};
