/*
 * Derives what a document's row displays: a label and two colours from the type number, and one
 * name from doctor and person. Since the name is chosen by truthiness, an empty doctor name gives
 * way to the person's.
 */
import type { PersonDocument } from '../../../api/records/carePlans';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';

type DocumentKind = { label: TextKey; color: string; background: string };

/**
 * Looked up by the document's type number.
 */
const kinds: Record<number, DocumentKind> = {
  1: {
    label: 'CareplanParticipatingDetail.TabBaseDocuments.healthRecord',
    color: Colors.blue_primary,
    background: Colors.primary_50,
  },
  2: {
    label: 'CareplanParticipatingDetail.TabBaseDocuments.prescription',
    color: '#FF5000',
    background: '#FFD5C2',
  },
  3: {
    label: 'CareplanParticipatingDetail.TabBaseDocuments.test',
    color: Colors.green_700,
    background: '#BAF7F1',
  },
};

/**
 * Used for a type number that kinds does not list.
 */
const otherKind: DocumentKind = {
  label: 'CareplanParticipatingDetail.TabBaseDocuments.otherDocument',
  color: '#2684FF',
  background: '#D6E8FF',
};

/**
 * Type 3 yields the test entry, while type 0 or 12 yields otherKind; the result is therefore never
 * undefined.
 */
export const documentKind = (type: number) => kinds[type] ?? otherKind;

/** Who uploaded it, the doctor first. */
export const uploaderOf = ({ doctor, person }: PersonDocument) => doctor?.name || person?.name;
