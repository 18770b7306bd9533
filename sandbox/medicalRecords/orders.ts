import type {
  EmrIndication,
  ExaminationResultValue,
  IndicationAttachment,
  IndicationDocument,
} from '../../src/api/records/medicalRecords.ts';
import { dayTime } from '../clock.ts';
import { Table } from '../Table.ts';

/** laboratory, imaging */
export type OrderKind = 1 | 2;

type Result = NonNullable<EmrIndication['result']>;

/** What a doctor has ordered for a patient, and what came of it. */
export type OrderRow = {
  id: number;
  recordId: number;
  kind: OrderKind;
  name: string;
  date: Date;
  orderedBy: string;
  department: string;
  formUrl?: string;
  /** Without it the patient is still waiting. */
  result?: Omit<Result, 'id'> & { documents: IndicationDocument[] };
  /** The laboratory's rows; nothing when it doesn't know the order */
  values?: ExaminationResultValue[];
  /** The hospital's system has the result; the platform learns of it when it is asked to look. */
  isLate?: boolean;
  /** The hospital's system doesn't answer for this one. */
  isUnreachable?: boolean;
  readBy: Set<number>;
};

export const orders = new Table<OrderRow>(12_001);

const RESULT_OFFSET = 3000;

const resultIdOf = ({ id }: OrderRow) => id + RESULT_OFFSET;

export const orderOfResult = (resultId: string) => orders.byId(Number(resultId) - RESULT_OFFSET);

/** A record's orders of one kind, the newest first. */
export const ordersOf = (recordId: number, kind: OrderKind) =>
  orders.rows
    .filter((order) => order.recordId === recordId && order.kind === kind)
    .sort((a, b) => +b.date - +a.date || a.id - b.id);

export const viewOfOrder = (order: OrderRow): EmrIndication => {
  const { id, name, date, orderedBy, department, formUrl, result, isLate } = order;
  const { documents: _, ...conclusion } = result ?? {};
  const isThere = !!result && !isLate;
  return {
    id,
    name,
    date: dayTime(date),
    status: result ? 1 : 0,
    indicator: { name: orderedBy },
    indicator_w_s: { name: department },
    ...(formUrl && { pdf_url: formUrl }),
    result: isThere ? ({ ...conclusion, id: resultIdOf(order) } as Result) : null,
  };
};

/** The platform looks into the hospital's system. */
export const syncOrder = (order: OrderRow) => {
  order.isLate = false;
};

/** Sheets of results by record and kind */
export const resultSheets = new Map<string, IndicationAttachment[]>();
