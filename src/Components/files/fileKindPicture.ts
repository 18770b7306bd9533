import { Images } from '../../Image/Images';

const pictures = {
  docx: { icon: Images.DOCX_ICON, background: '#D6E8FF' },
  doc: { icon: Images.DOC_ICON, background: '#E1E7FF' },
  pdf: { icon: Images.PDF_ICON, background: '#FFD5C2' },
  xlsx: { icon: Images.XLSX_ICON, background: '#BAF7F1' },
};

const other = { icon: Images.UNDEFINED_ICON, background: '#d4d4d4' };

/** What stands for a file that can't be shown itself, by its kind as `fileTypes` names it. */
export const fileKindPicture = (kind: string | null) =>
  pictures[kind as keyof typeof pictures] ?? other;
