/*
 * Lists the attachments of a case or of a plain meeting, with a search field above them, and opens
 * the one tapped. The route's params pick one of two small components, which differ in the query
 * they run, the title and what a tap does. Both hold the search words in state and pass them to
 * their query hook, so a new search changes what is fetched. Both take their opening function and
 * the overlays it needs from one shared hook, and hand them to one shared layout.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import type { Pages } from '../../../api/pages';
import type { MdtAttachment } from '../../../api/records/mdtRooms';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { PictureViewer } from '../../../Components/pictures/PictureViewer';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { isImage } from '../../../utils/files/fileTypes';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { openFile } from '../../Viewers/shared/openFile';
import { openLink } from '../../Viewers/shared/openLink';
import { logCaseEvent } from '../logMdtEvent';
import { SearchRow } from '../parts/SearchRow';
import { useCaseFiles, useCaseOfFiles, useMeetingFiles } from '../queries';
import { DOCUMENTS, patientText } from '../records';
import type { MdtParams } from '../routes';
import { AttachmentRow } from './parts/AttachmentRow';

const SCREEN = 'Disciplinary Document';

type Params = MdtParams['DisciplinaryDocument'];
/**
 * The params of a case alone: Exclude drops the variant whose is_meeting is true, so diseaseId and
 * type can be read without a check.
 */
type CaseParams = Exclude<Params, { is_meeting: true }>;

/** The files of a case, of one kind, or those of a meeting. */
export default function DisciplinaryDocument() {
  const { params } = useRoute<RouteProp<MdtParams, 'DisciplinaryDocument'>>();
  // The two are separate components because each calls its own query hook, and hooks may not be
  // called conditionally within one component.
  return params.is_meeting ? (
    <MeetingFiles meetingId={params.meeting_id} />
  ) : (
    <CaseFiles {...params} />
  );
}

/**
 * Passes no patient to useFileOpener, so pictures carry no caption here. Every tap goes through
 * open, without a log entry.
 */
const MeetingFiles = ({ meetingId }: { meetingId: number | string }) => {
  const [search, setSearch] = useState('');
  const files = useMeetingFiles(meetingId, search);
  const { open, viewers } = useFileOpener();
  return (
    <FileList tx="DisciplinaryDocument.document" onSearch={setSearch} files={files} onOpen={open}>
      {viewers}
    </FileList>
  );
};

const CaseFiles = ({ diseaseId, type, diseaseItem }: CaseParams) => {
  const t = useText();
  const disease = useCaseOfFiles(diseaseId, diseaseItem);
  const [search, setSearch] = useState('');
  const files = useCaseFiles(diseaseId, type, search);
  // Stays undefined until the case is there. The header then has no subtitle, and a file opened
  // that early has no patient's name.
  const patient = disease && patientText(disease, t);
  const { open, openStudy, viewers } = useFileOpener(patient);
  // Whatever isn't DOCUMENTS counts as imaging. This one flag decides the title, the look of the
  // rows, the log text and how a tap opens a file.
  const isImaging = type !== DOCUMENTS;

  const press = (file: MdtAttachment) => {
    const { id, name, status } = file;
    // The fallbacks use ??, so a value of 0 or an empty string is logged as it is; null and
    // undefined alone become 'no …'.
    logCaseEvent(
      (stage) => `Click to an ${isImaging ? 'pacs' : 'examination'} file in ${stage} MDT case`,
      SCREEN,
      diseaseItem,
      {
        'file id': id ?? 'no id',
        'file name': name ?? 'no name',
        ...(isImaging
          ? { 'file status': status ?? 'no status' }
          : { 'file type': file.type ?? 'no type' }),
      },
    );
    // A picture among the imaging files is shown in the app by open. Other imaging files go to
    // openStudy, which works from the accession number and not from the file's url.
    if (isImaging && !isImage(file.url)) void openStudy(file);
    else open(file);
  };

  return (
    <FileList
      tx={`DisciplinaryDocument.${isImaging ? 'medicalImaging' : 'documentAndTest'}`}
      patient={patient}
      onSearch={setSearch}
      files={files}
      isImaging={isImaging}
      onOpen={press}
    >
      {viewers}
    </FileList>
  );
};

/** Shows pictures and papers here, others in the phone's own viewer. */
const useFileOpener = (patient?: string) => {
  const t = useText();
  const [picture, setPicture] = useState<string>();
  const [isDownloading, setDownloading] = useState(false);
  const screen = useOwnScreen();

  // The missing url must be dealt with first, since both other branches need one. openFile is
  // given setDownloading, which switches the loading overlay in viewers.
  const open = ({ url, name }: MdtAttachment) => {
    if (!url) showAlert('common.alertContent.alertDocument');
    else if (isImage(url)) setPicture(url);
    else openFile(screen, { url, title: name, patient }, setDownloading);
  };

  // Asks the back end for the address at each tap, by accession number, and shows the answer in
  // WebViewScreen. Nothing is kept between taps.
  const openStudy = useOneAtATime(async ({ pac }: MdtAttachment) => {
    // Without an accession number there is nothing to ask for, so the tap ends here.
    if (!pac?.accession) return;
    await openLink(
      screen,
      backEnd().getMdtRoomDiseaseUrlPacs({ accession: pac.accession }),
      (url) =>
        screen.navigate('WebViewScreen', { url, title: t('DisciplinaryDocument.pacs'), patient }),
      'common.alertContent.alertPacs',
    );
  });

  // Has to be rendered by whoever calls this hook, or open would set a picture that nobody shows.
  // Closing the picture clears the state, which unmounts the viewer.
  const viewers = (
    <>
      {picture ? (
        <PictureViewer
          pictures={[picture]}
          caption={patient}
          onClose={() => setPicture(undefined)}
        />
      ) : null}
      {isDownloading ? <LoadingOverlay /> : null}
    </>
  );
  return { open, openStudy, viewers };
};

type ListProps = {
  tx: TextKey;
  /** The meeting's card may name the next one by now. */
  patient?: string;
  onSearch: (words: string) => void;
  files: Pages<MdtAttachment>;
  /**
   * Left out for a meeting, whose rows then look like those of documents.
   */
  isImaging?: boolean;
  onOpen: (file: MdtAttachment) => void;
  children: React.ReactNode;
};

/**
 * The children come after the list inside the frame; they are the overlays from useFileOpener.
 */
const FileList = ({ tx, patient, onSearch, files, isImaging, onOpen, children }: ListProps) => {
  const t = useText();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t(tx).trim()} subTitle={patient} />
      <SearchRow hint="DisciplinaryDocument.documentNamePlaceholder" onSearch={onSearch} />
      <PagedList
        pages={files}
        renderRow={(file) => (
          <AttachmentRow file={file} isStudy={isImaging} onPress={() => onOpen(file)} />
        )}
        emptyLabel={t('DisciplinaryDocument.noDocument')}
        contentStyle={{ paddingBottom: 24 }}
      />
      {children}
    </ScreenFrame>
  );
};
