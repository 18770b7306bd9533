import { blue, ink, red, sky, slate, white, yellow } from '../colors.ts';
import { type Pictures, sized } from '../drawing.ts';
import { fileKinds } from '../fileKinds.ts';
import { duo, line, onDisc, solid } from '../icon.ts';

/** Files, folders, notes and photos. */
export const documents: Pictures = {
  PDF: fileKinds.pdf,
  PDF_ICON: fileKinds.pdf,
  FILE_PDF: fileKinds.pdf,
  DOC: fileKinds.doc,
  DOC_ICON: fileKinds.doc,
  FILE_DOC: fileKinds.doc,
  file_doc1: fileKinds.docx,
  DOCX_ICON: fileKinds.docx,
  XLSX_ICON: fileKinds.xlsx,
  FILE_XLS: fileKinds.xls,
  ZIP: fileKinds.zip,
  UNDEFINED_ICON: fileKinds.other,
  folder: fileKinds.folder,
  FOLDER_AC: fileKinds.folder,
  FOLDER_DAC: sized(192, solid('folder', slate)),
  emrFolder: fileKinds.folder,

  filePdf_cls: line('file-pdf', red),
  // Screens write the file's extension over these.
  filetype: line('file', slate),
  FILE_WHITE: sized(192, solid('file', white)),

  FOLDER_OPEN: line('folder-open', blue),
  FilesFill: solid('files', blue),
  files: line('files', blue),
  notes: line('notepad', blue),
  note_regular: line('note', ink),
  PAGE: line('article', slate),
  PAPER: line('file-text', slate),
  DOCUMENT_TEXT: line('file-text', blue),
  SEARCH_DOCS: line('file-magnifying-glass', blue),
  DOCTOR_NOTES: line('notebook', blue),
  APPT_NOTE: line('note', slate),
  MDT_DOCUMENT: onDisc(white, duo('files', blue), 0.75),
  MDT_IMAGE: onDisc(white, duo('image', blue), 0.75),
  CONCLUDING: sized(192, duo('clipboard-text', white)),

  IMAGE: duo('image', blue),
  GALLERY: line('image', blue),
  ADD_IMAGE: line('camera', blue),
  ANH_CHUP: duo('camera', blue),
  TRI_LIEU: duo('hand-heart', blue),
  REQUEST_MEDIAS: line('images', sky),
  BED_NOTE: line('note-pencil', slate),
  INVOICE: line('receipt', blue),
  APPT_INVOICE_CODE: line('barcode', slate),
  APPT_CREDIT: line('credit-card', blue),
  ticket: line('ticket', yellow),
};
