/*
 * Lists the documents of a result as tappable rows and decides how each one opens. Documents are
 * sorted by type and by whether they carry a study; files and links come first under one heading,
 * studies follow under their own. A tap leads either to a page by url or to a stored paper by
 * file_name.
 */
import { Text } from 'react-native';
import type { IndicationDocument } from '../../../../api/records/medicalRecords';
import { fileKindPicture } from '../../../../Components/files/fileKindPicture';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { type OwnScreen, useOwnScreen } from '../../../../navigation/useOwnScreen';
import { getExtensionFromRemoteFile } from '../../../../utils/files/fileTypes';
import { openPaper } from '../../openPaper';
import { IconRow } from '../../parts/IconRow';
import { openPage } from './openForm';
import type { OrderKind } from './records';

/**
 * The two values of `type` handled here; a document of another type matches none of the filters
 * below and isn't listed.
 */
const FILE = 1;
const LINK = 2;

export const pictureOf = (address?: string) => {
  const kind = getExtensionFromRemoteFile(address);
  return kind === 'url' ? Images.LINK_CIRCLE : fileKindPicture(kind).icon;
};

/**
 * Object.keys counts the characters of a string as well as the fields of an object, so one test
 * covers both: "ab" gives 2, { id: 1 } gives 1 and {} gives 0. The check for a truthy object is
 * needed because typeof null is "object".
 */
const isStudy = ({ pacs_dicom: study }: IndicationDocument) =>
  typeof study === 'string' || (typeof study === 'object' && study)
    ? Object.keys(study).length > 0
    : false;

const open = (
  screen: OwnScreen,
  { type, name, url, file_name }: IndicationDocument,
  kind: OrderKind,
  patient?: string,
) => {
  // An imaging file with a url opens as a page even if it isn't a link. A study without one goes
  // by file_name, and so does a laboratory file, whether it has a url or not.
  if (type === LINK || (kind === 'imaging' && url)) openPage(screen, url, name, patient);
  else openPaper(screen, file_name, name, patient);
};

type Props = { documents: IndicationDocument[]; kind: OrderKind; patient?: string };

/** The files of a result; pictures of a study stand apart. */
export const OrderDocuments = ({ documents, kind, patient }: Props) => {
  const screen = useOwnScreen();
  // The loose comparison takes in both null and undefined.
  const files = documents.filter(({ type, pacs_dicom }) => type === FILE && pacs_dicom == null);
  const studies = documents.filter((file) => file.type === FILE && isStudy(file));
  const links = documents.filter(({ type }) => type === LINK);

  // The icon comes from the address that suits the type: url for a link, file_name for the rest.
  const rowsOf = (group: IndicationDocument[]) =>
    group.map((file, index) => (
      <IconRow
        // biome-ignore lint/suspicious/noArrayIndexKey: the files have no ids
        key={index}
        isLink
        icon={pictureOf(file.type === LINK ? file.url : file.file_name)}
        title={file.name}
        onPress={() => open(screen, file, kind, patient)}
      />
    ));

  // Studies are shown for imaging only. Each heading depends on its own rows, so an empty group
  // leaves nothing behind.
  return (
    <>
      {files.length + links.length > 0 ? (
        <Text style={textStyles.strong}>Phiếu kết quả:</Text>
      ) : null}
      {rowsOf(files)}
      {rowsOf(links)}
      {kind === 'imaging' && studies.length > 0 ? (
        <>
          <Text style={textStyles.strong}>File pacs:</Text>
          {rowsOf(studies)}
        </>
      ) : null}
    </>
  );
};
