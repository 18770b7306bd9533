/*
 * Describes the three kinds of document as data: the type number the back end knows, the photo
 * formats the picker accepts and the texts of the list and sheet. Other code looks a kind up in
 * `documentKinds` instead of branching on it, apart from a few special cases. `filesOf` is
 * separate and reads the list of files packed into a document's link text.
 */
import type { DocumentFile } from '../../../api/records/carePlans';
import type { TextKey } from '../../../i18n/textKey';
import { JsonString } from '../../../utils/text';

/**
 * Three kinds share two type numbers, so a kind cannot be told from the type of a stored document.
 */
export type DocumentKind = 'prescription' | 'test' | 'testResult';

/** 2 prescription, 3 test */
export type DocumentType = 2 | 3;

type KindTexts = {
  /** The back end's number for it */
  type: DocumentType;
  /**
   * Given to the photo picker alone; files from the document picker are not held to this list.
   */
  photoTypes: string[];
  /**
   * A Record requires every key, so a kind that lacks a text does not compile.
   */
  texts: Record<
    | 'empty'
    | 'upload'
    | 'title'
    | 'name'
    | 'placeholder'
    | 'choose'
    | 'noName'
    | 'noFile'
    | 'save'
    | 'uploaded'
    | 'isProcessing'
    | 'failed',
    TextKey
  >;
};

/**
 * Shared by `prescription` and `test`; `testResult` brings its own wording for all five. `as
 * const` keeps the literal strings, without which they would widen to `string` and no longer fit
 * TextKey.
 */
const sheetTexts = {
  placeholder: 'Medicine.SelectModal.medicinePlaceholder',
  choose: 'Medicine.SelectModal.uploadImage',
  noName: 'Medicine.SelectModal.alertDocument',
  noFile: 'Medicine.SelectModal.alertSelect',
  save: 'common.save',
} as const;

/**
 * Shared by the two kinds of type 3.
 */
const testTexts = {
  uploaded: 'TestInformation.SelectModal.uploadSuccessfully',
  isProcessing: 'TestInformation.SelectModal.isProcessing',
  failed: 'TestInformation.SelectModal.uploadError',
} as const;

/**
 * Shared texts are spread first, so a text written below them in a kind wins. To add a kind,
 * extend DocumentKind and the compiler will ask for its entry here.
 */
export const documentKinds: Record<DocumentKind, KindTexts> = {
  prescription: {
    type: 2,
    photoTypes: ['image/png', 'image/jpg', 'image/jpeg'],
    texts: {
      ...sheetTexts,
      empty: 'Medicine.emptyDocument',
      upload: 'MedicineDocument.uploadMedicine',
      title: 'Medicine.SelectModal.uploadMedicine',
      name: 'Medicine.SelectModal.prescriptionName',
      uploaded: 'Medicine.SelectModal.uploadDocumentSuccessfully',
      isProcessing: 'Medicine.SelectModal.isProcessing',
      failed: 'Medicine.SelectModal.alertUpload',
    },
  },
  test: {
    type: 3,
    photoTypes: ['image/png', 'image/jpg', 'image/jpeg', 'image/heic'],
    texts: {
      ...sheetTexts,
      ...testTexts,
      empty: 'CareplanParticipatingDetail.TestReport.emptyDocument',
      upload: 'CareplanParticipatingDetail.TestReport.uploadTest',
      title: 'CareplanParticipatingDetail.TestReport.uploadTest',
      name: 'CareplanParticipatingDetail.TestReport.nameTest',
    },
  },
  /** A test document that also gets an entry among the test results */
  testResult: {
    type: 3,
    photoTypes: ['image/png', 'image/jpg', 'image/jpeg'],
    texts: {
      ...testTexts,
      empty: 'CareplanParticipatingDetail.TestReport.emptyDocument',
      upload: 'TestDocument.uploadImage',
      title: 'TestInformation.SelectModal.uploadDocument',
      name: 'TestInformation.SelectModal.documentName',
      placeholder: 'TestInformation.SelectModal.documentPlaceholder',
      choose: 'TestInformation.SelectModal.uploadImage',
      noName: 'TestInformation.SelectModal.alertDocument',
      noFile: 'TestInformation.SelectModal.alertSelect',
      save: 'common.update',
    },
  },
};

/** The files inside a document; nothing for one that is a file itself. */
export const filesOf = (documentLink?: string | null): DocumentFile[] | undefined => {
  // The text is itself JSON with a field of the same name: {"document_link": [a, b]} gives the two
  // files. The optional chaining covers a parsed `null`.
  const files = JsonString<{ document_link?: unknown } | null>(documentLink)?.document_link;
  // Anything but an array gives undefined, which DocumentView takes as a row without a list to
  // open. The entries themselves are not checked.
  return Array.isArray(files) ? files : undefined;
};
