/*
 * Turns the raw fields of a document into what a row shows: its type number into a label with two
 * colours, and its people into one name. An empty doctor name counts as missing, so the person's
 * name is used then.
 */
import type { PersonDocument } from '../../../api/records/carePlans';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';

type DocumentKind = { label: TextKey; color: string; background: string };

/**
 * Keyed by the document's type number.
 */
const kinds: Record<number, DocumentKind> = {
  1: {
    label: 'CareplanParticipatingDetail.TabBaseDocuments.healthRecord',
    color: Colors.blue_primary,
    background: Colors.primary_50,
  },
  2: {
    label: 'CareplanParticipatingDetail.TabBaseDocuments.prescription',
    color: Colors.orange_485,
    background: Colors.orange_225,
  },
  3: {
    label: 'CareplanParticipatingDetail.TabBaseDocuments.test',
    color: Colors.green_700,
    background: Colors.teal_135,
  },
};

/**
 * Stands in for any number without an entry in kinds.
 */
const otherKind: DocumentKind = {
  label: 'CareplanParticipatingDetail.TabBaseDocuments.otherDocument',
  color: Colors.blue_505,
  background: Colors.blue_175,
};

/**
 * Type 2 gives the prescription entry; type 9 finds nothing and gives otherKind, so callers need
 * no check.
 */
export const documentKind = (type: number) => kinds[type] ?? otherKind;

/** Who uploaded it, the doctor first. */
export const uploaderOf = ({ doctor, person }: PersonDocument) => doctor?.name || person?.name;
