import type { PersonDocument } from '../../src/api/records/carePlans.ts';
import type { PlanRecord } from '../carePlans/plans.ts';
import { now } from '../clock.ts';
import { addFile, type Content, secretPath } from '../storage.ts';
import { Table } from '../Table.ts';

/** What a patient or a doctor has attached to a care plan. */
type PersonDocumentRecord = PersonDocument & { planId: number };

export type NewDocument = Pick<PersonDocument, 'type'> & {
  title: string;
  /** "pdf"; without a file the link is missing. */
  ending?: string;
  file?: Content;
  /** Stored path of a file that was uploaded */
  link?: string;
  /** The files inside, as JSON; their addresses begin with `SERVER`. */
  documentLink?: string;
  doctor?: { name: string };
  person?: string;
  createdAt?: Date;
};

/** Stands for this server's address, which only a request tells. */
export const SERVER = '{server}';

const personDocuments = new Table<PersonDocumentRecord>(7501);

export const addPersonDocument = ({ id: planId }: PlanRecord, document: NewDocument) => {
  const { type, title, ending, file, link, documentLink, doctor, person } = document;
  const { createdAt = now() } = document;
  const name = ending ? `${title}.${ending}` : title;
  const time = createdAt.toISOString();
  const record = personDocuments.add({
    planId,
    type,
    name,
    content: title,
    link: link ?? null,
    document_link: documentLink ?? null,
    created_at: time,
    updated_at: time,
    doctor: doctor ?? null,
    person: person ? { name: person } : null,
  });
  if (file) record.link = addFile(secretPath('documents/persons', name), file);
  return record;
};

/** What is attached to a plan, the newest first; of every kind for type 0. */
export const personDocumentsOf = (planId: number, type: number): PersonDocument[] =>
  personDocuments.rows
    .filter((document) => document.planId === planId)
    .filter((document) => !type || document.type === type)
    .sort((a, b) => b.created_at.localeCompare(a.created_at) || b.id - a.id)
    .map(({ planId: _, ...document }) => document);
