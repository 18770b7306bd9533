/*
 * Lists documents from the route params or, when those hold none, from the server. A press on a
 * row is sorted by its link: a missing one gives an alert, a picture opens in the viewer, and
 * another file is downloaded. Both sources pass through the same Loaded and RowList, so the rows
 * behave alike.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { PersonDocument } from '../../../api/records/carePlans';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import BackTitleHeader from '../../../Components/headers/BackTitleHeader';
import { Loaded } from '../../../Components/lists/Loaded';
import { RowList } from '../../../Components/lists/RowList';
import { PictureViewer } from '../../../Components/pictures/PictureViewer';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { avatarUrl } from '../../../utils/avatarUrl';
import { downloadFile } from '../../../utils/files/downloadFile';
import { isImage } from '../../../utils/files/fileTypes';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import type { CareplanParams } from '../routes';
import { DocumentRow } from './DocumentRow';
import { usePersonDocuments } from './queries';

/** The documents handed over, or else those of a patient on one plan. */
export default function BaseDocument() {
  const { goBack, isInFront } = useOwnScreen();
  const { documents: given, ...place } =
    useRoute<RouteProp<CareplanParams, 'BaseDocument'>>().params;
  // An empty list counts as not given here, so with both ids the server is asked. One id alone
  // isn't enough.
  const isOnServer = !given?.length && !!place.person_id && !!place.person_diseases_id;
  // Called in either case, because a hook can't be skipped; the flag tells it whether the server
  // is needed.
  const query = usePersonDocuments(place, isOnServer);
  const [zoomed, setZoomed] = useState<{ uri: string } | null>(null);
  // A press during a running download starts no second one.
  const download = useOneAtATime((url: string) =>
    downloadFile(url, true, null, { isAwaited: isInFront }),
  );

  // Runs as an effect so that a mere render doesn't repeat the alert. An empty list without ids
  // stays silent and shows as an empty list, because given is then set.
  useEffect(() => {
    if (!given && !isOnServer) showAlert('common.alertContent.alertCareplan');
  }, [given, isOnServer]);

  const open = ({ link }: PersonDocument) => {
    if (!link) return showAlert('common.alertContent.alertDocument');
    const file = avatarUrl(link);
    // The kind is judged by the stored link, while the address from avatarUrl is what gets opened.
    if (isImage(link)) setZoomed(file);
    else void download(file.uri);
  };

  // For documents handed over, only the data of the query is replaced, which lets Loaded treat
  // them like an answer from the server.
  return (
    <ScreenFrame>
      <BackTitleHeader tx="BaseDocument.title" onClose={goBack} />
      <Loaded query={isOnServer ? query : { ...query, data: given ?? [] }}>
        {(documents) => (
          <RowList
            rows={documents}
            keyExtractor={({ id }) => String(id)}
            renderRow={(row) => <DocumentRow document={row} onPress={() => open(row)} />}
          />
        )}
      </Loaded>
      {zoomed ? <PictureViewer pictures={[zoomed.uri]} onClose={() => setZoomed(null)} /> : null}
    </ScreenFrame>
  );
}
