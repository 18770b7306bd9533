/*
 * Opens one attachment of a circle by the first thing it carries: a PACS study, a stored file
 * name, or a plain URL. The first two need a link from the back end before a viewer can open, and
 * `isBusy` tells the screen that such a wait is on. A plain URL needs no request: an image goes
 * straight to its viewer, and anything else goes through `askToOpen`.
 */
import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import type { CircleAttachment } from '../../../api/records/circles';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { askToOpen } from '../../../utils/files/askToOpen';
import { isImage } from '../../../utils/files/fileTypes';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { openFile } from '../../Viewers/shared/openFile';
import { openLink } from '../../Viewers/shared/openLink';
import { PacsStatus } from './records';

/** Opens a circle's files, each as its kind asks for. */
export const useOpening = () => {
  const screen = useOwnScreen();
  const [isBusy, setBusy] = useState(false);

  const waitFor = (link: Promise<string>) => {
    setBusy(true);
    // `finally` clears the flag after a failed request as well, and still hands the link or the
    // error on to `openLink`.
    return link.finally(() => setBusy(false));
  };

  const open = useOneAtATime(async ({ pac, file_name, url, name }: CircleAttachment) => {
    if (pac) {
      // Nothing opens and no link is requested while the study isn't ready.
      if (pac.status !== PacsStatus.ready) return;
      await openLink(
        screen,
        waitFor(backEnd().getMdtRoomDiseaseUrlPacs({ accession: pac.accession })),
        (page) => screen.navigate('WebViewScreen', { url: page, title: 'PACS' }),
        'common.alertContent.alertPacs',
      );
    } else if (file_name)
      await openLink(
        screen,
        waitFor(backEnd().getLinkDownloadAwsRc({ fileName: file_name })),
        (link) => openFile(screen, { url: link, title: name, canDownload: true }, setBusy),
        'CircleDetail.CircleDocument.alertFile',
      );
    else if (url && isImage(url))
      screen.navigate('ImageViewer', { canDownload: true, url, title: name });
    else if (url)
      askToOpen(url, name || url, (page) =>
        screen.navigate('WebViewer', { canOpenWeb: true, url: page, title: name || url }),
      );
  });

  return { isBusy, open };
};
