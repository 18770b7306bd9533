import type { PersonDocument } from '../../src/api/records/carePlans.ts';
import { addFile } from '../storage.ts';

/** What a patient or a doctor has attached to a care plan. */
type PersonDocumentRecord = PersonDocument & { planId: number; personId: number };

type NewDocument = Pick<PersonDocumentRecord, 'planId' | 'personId' | 'type'> & {
  title: string;
  /** "pdf"; without a file the link is missing. */
  ending?: string;
  file?: { content: Uint8Array; type: string };
  /** Stored path of a file that was uploaded */
  link?: string;
  /** The files inside, as JSON; their addresses begin with `SERVER`. */
  documentLink?: string;
  doctor?: string;
  person?: string;
  createdAt?: number;
};

/** Stands for this server's address, which only a request tells. */
export const SERVER = '{server}';

const FIRST_DOCUMENT = 7501;

const personDocuments: PersonDocumentRecord[] = [];

export const addPersonDocument = (document: NewDocument) => {
  const { title, ending = '', file, documentLink, doctor, person, ...more } = document;
  const { createdAt = Date.now(), link = null, ...rest } = more;
  const id = FIRST_DOCUMENT + personDocuments.length;
  const name = ending ? `${title}.${ending}` : title;
  const time = new Date(createdAt).toISOString();
  const record: PersonDocumentRecord = {
    ...rest,
    id,
    name,
    content: title,
    link: file ? addFile(`documents/persons/${id}/${name}`, file.content, file.type) : link,
    document_link: documentLink ?? null,
    created_at: time,
    updated_at: time,
    doctor: doctor ? { name: doctor } : null,
    person: person ? { name: person } : null,
  };
  personDocuments.push(record);
  return record;
};

type Wanted = { personId: number; planId: number; type: number };

/** A patient's documents on one plan, the newest first; of every kind for type 0. */
export const personDocumentsOf = ({ personId, planId, type }: Wanted): PersonDocument[] =>
  personDocuments
    .filter((document) => document.personId === personId && document.planId === planId)
    .filter((document) => !type || document.type === type)
    .sort((a, b) => b.created_at.localeCompare(a.created_at) || b.id - a.id)
    .map(({ planId: _, personId: __, ...document }) => document);
