import { Images } from '../../Image/Images';
import { Colors } from '../../utils/colors';

const pictures = {
  docx: { icon: Images.DOCX_ICON, background: Colors.blue_175 },
  doc: { icon: Images.DOC_ICON, background: Colors.blue_165 },
  pdf: { icon: Images.PDF_ICON, background: Colors.orange_225 },
  xlsx: { icon: Images.XLSX_ICON, background: Colors.teal_135 },
};

const other = { icon: Images.UNDEFINED_ICON, background: Colors.gray_340 };

/** What stands for a file that can't be shown itself, by its kind as `fileTypes` names it. */
export const fileKindPicture = (kind: string | null) =>
  pictures[kind as keyof typeof pictures] ?? other;
