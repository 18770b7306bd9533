/*
 * Shows one folder of a circle's documents, with a search, the running uploads above the list, and
 * dialogs for adding, changing and renaming. The route's params say which folder it is, and a
 * press on a folder navigates to the same route with that folder's id and name. Three states
 * decide which dialog is open: `adding`, `chosen` and `renamed`. The uploads and the option menu
 * share one `change`, which is set up to reload the circle's documents and whose busy state covers
 * the screen with an overlay.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import type { CircleDocumentEntry, CircleFolder } from '../../../api/records/circles';
import { FloatingButton, underButton } from '../../../Components/buttons/FloatingButton';
import { MediaTypeModal } from '../../../Components/dialogs/MediaTypeModal';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useSession } from '../../../session/useSession';
import type { SetAttachments } from '../../../utils/files/pickAttachments';
import { useCircle } from '../queries';
import type { CircleParams } from '../routes';
import { useCircleChange } from '../shared/useCircleChange';
import { AddDocumentModal } from './parts/AddDocumentModal';
import { AddDocumentSheet } from './parts/AddDocumentSheet';
import { CircleDocumentItem } from './parts/CircleDocumentItem';
import { EditNameModal } from './parts/EditNameModal';
import { OptionMenu } from './parts/OptionMenu';
import { UploadRow } from './parts/UploadRow';
import { reloadDocuments, useCircleDocuments } from './queries';
import { mayChange, type NewKind } from './records';
import { toFile } from './toFile';
import { useDocumentUploads } from './useDocumentUploads';
import { useOpening } from './useOpening';

/**
 * 'choice' is the sheet that comes first, and what is chosen there replaces it. A single value
 * keeps two of these dialogs from being open together, and undefined closes them all.
 */
type Adding = 'choice' | 'files' | NewKind;

/** One level of a circle's folders and files; each folder opens a screen of its own. */
export default function CircleDocument() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<CircleParams, 'CircleDocument'>>();
  // Opened without a folder, the screen works with folder id 0 and shows the general title, since
  // there is no folder name either.
  const { circle_id, isConference, folderID = 0, folderName } = params;
  // The list, the uploads and the dialog for a new folder or link all get this same place, so what
  // is added belongs to the folder on screen.
  const place = { circleId: circle_id, folderId: folderID };
  const [keyword, setKeyword] = useState('');
  const [adding, setAdding] = useState<Adding>();
  const [chosen, setChosen] = useState<CircleDocumentEntry>();
  // Separate from `chosen`, because the menu has to close when the dialog for the new name opens.
  const [renamed, setRenamed] = useState<CircleFolder>();
  const { data: circle } = useCircle(circle_id);
  const userId = useSession()?.userID;
  const documents = useCircleDocuments(place, keyword);
  const { isBusy, change } = useCircleChange(
    { matter: 'CircleDetail.CircleDocument.resource' },
    () => reloadDocuments(circle_id),
  );
  const { uploads, start, retry, cancel } = useDocumentUploads(place, change);
  const opening = useOpening();
  const endAdding = () => setAdding(undefined);

  /** The picker changes a list of files. Here it always gets an empty one. */
  const upload: SetAttachments = (add) => {
    // A setter may be given a list or a function that makes one from the old list. Called with an
    // empty list, a function that appends two files returns just those two, so earlier picks
    // aren't started again.
    const picked = typeof add === 'function' ? add([]) : add;
    start(picked.map(toFile));
  };

  // The current params are carried over into a subfolder, so the circle stays the same, and in a
  // conference the upload button stays hidden there too. An entry with neither folder nor file
  // does nothing.
  const open = ({ folder, file }: CircleDocumentEntry) => {
    if (folder)
      navigate('CircleDocument', { ...params, folderID: folder.id, folderName: folder.name });
    else if (file) void opening.open(file);
  };

  // The prefixes in keyOf keep a folder and a file with the same id apart: 5 becomes folder-5 or
  // file-5. The uploads stand in the list's header, so they scroll with the entries without being
  // part of the pages. The right to change an entry is worked out in the same way for its button
  // and for the menu, and `circle` may still be undefined at that time.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showSearch
        title={folderName ?? t('CircleDetail.CircleDocument.resource')}
        searchPlaceHolder={t('CircleDetail.CircleDocument.documentNamePlaceholder')}
        onTextChange={setKeyword}
      />
      <PagedList
        pages={documents}
        keyOf={({ folder, file }) => (folder ? `folder-${folder.id}` : `file-${file?.id}`)}
        renderRow={(entry) => (
          <CircleDocumentItem
            entry={entry}
            hasButton={mayChange(entry, circle, userId)}
            onPress={() => open(entry)}
            onOptions={() => setChosen(entry)}
          />
        )}
        header={
          <View>
            {uploads.map((one) => (
              <UploadRow
                key={one.id}
                upload={one}
                onRetry={() => retry(one)}
                onCancel={() => void cancel(one)}
              />
            ))}
          </View>
        }
        emptyLabel={t('CircleDetail.CircleDocument.noDocuments')}
        contentStyle={underButton}
      />
      {isConference ? null : (
        <FloatingButton
          icon={Images.UPLOAD_CIRCLE}
          tx="CircleDetail.CircleDocument.uploadResource"
          onPress={() => setAdding('choice')}
        />
      )}
      <AddDocumentSheet visible={adding === 'choice'} onClose={endAdding} onChoose={setAdding} />
      <MediaTypeModal visible={adding === 'files'} onClose={endAdding} setMedia={upload} />
      {adding === 'folder' || adding === 'link' ? (
        <AddDocumentModal kind={adding} place={place} onClose={endAdding} />
      ) : null}
      {chosen ? (
        <OptionMenu
          entry={chosen}
          canChange={mayChange(chosen, circle, userId)}
          change={change}
          onRename={() => {
            // Both updates land in the same render, so the dialog for the name takes the menu's
            // place directly. `chosen` can still be read after it is cleared, because it is this
            // render's value. For a file its `folder` is undefined, and no dialog would open.
            setChosen(undefined);
            setRenamed(chosen.folder);
          }}
          onClose={() => setChosen(undefined)}
        />
      ) : null}
      {renamed ? (
        <EditNameModal
          folder={renamed}
          circleId={circle_id}
          onClose={() => setRenamed(undefined)}
        />
      ) : null}
      {isBusy || opening.isBusy ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}
