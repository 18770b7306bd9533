import type { PersonDocument } from '../../../api/records/carePlans';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { getExtensionFromRemoteFile } from '../../../utils/files/fileTypes';

type DocumentKind = { label: TextKey; color: string; background: string };

const kinds: Record<number, DocumentKind> = {
  1: {
    label: 'CareplanParticipatingDetail.TabBaseDocuments.healthRecord',
    color: '#20419B',
    background: '#E7EAF5',
  },
  2: {
    label: 'CareplanParticipatingDetail.TabBaseDocuments.prescription',
    color: '#FF5000',
    background: '#FFD5C2',
  },
  3: {
    label: 'CareplanParticipatingDetail.TabBaseDocuments.test',
    color: '#0E7C71',
    background: '#BAF7F1',
  },
};

const otherKind: DocumentKind = {
  label: 'CareplanParticipatingDetail.TabBaseDocuments.otherDocument',
  color: '#2684FF',
  background: '#D6E8FF',
};

export const documentKind = (type: number) => kinds[type] ?? otherKind;

const icons = {
  docx: { icon: Images.DOCX_ICON, background: '#D6E8FF' },
  doc: { icon: Images.DOC_ICON, background: '#E1E7FF' },
  pdf: { icon: Images.PDF_ICON, background: '#FFD5C2' },
  xlsx: { icon: Images.XLSX_ICON, background: '#BAF7F1' },
};

const otherIcon = { icon: Images.UNDEFINED_ICON, background: '#d4d4d4' };

/** The picture of a file that can't be shown itself. */
export const documentIcon = (link: string | null) =>
  icons[getExtensionFromRemoteFile(link) as keyof typeof icons] ?? otherIcon;

/** Who uploaded it, the doctor first. */
export const uploaderOf = ({ doctor, person }: PersonDocument) => doctor?.name || person?.name;
