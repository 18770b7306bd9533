import { refusal } from './router.ts';

type Id = number | string | null | undefined;
type New<Row> = Omit<Row, 'id'> & { id?: number };

/**
 * The records of one kind, in memory. A sample that others refer to names its number; all others get
 * the next free one.
 */
export class Table<Row extends { id: number }> {
  private readonly records = new Map<number, Row>();
  private nextId: number;
  private readonly gone: string;

  /** `gone` is what a doctor reads who asks for a record that isn't there any more. */
  constructor(firstId: number, gone = 'No such record') {
    this.nextId = firstId;
    this.gone = gone;
  }

  /** In the order of adding */
  get rows() {
    return [...this.records.values()];
  }

  get size() {
    return this.records.size;
  }

  byId(id: Id) {
    return this.records.get(Number(id));
  }

  /** The same for a request that is about this record. */
  get(id: Id) {
    const record = this.byId(id);
    if (!record) throw refusal(404, { message: this.gone });
    return record;
  }

  add(row: New<Row>): Row {
    const id = row.id ?? this.nextId;
    if (this.records.has(id)) throw new Error(`The number ${id} is taken`);
    this.nextId = Math.max(this.nextId, id + 1);
    const record = Object.assign(row, { id }) as unknown as Row;
    this.records.set(id, record);
    return record;
  }

  remove({ id }: Row) {
    this.records.delete(id);
  }
}

/** Numbers for what is no record of its own. */
export const countFrom = (first: number) => {
  let next = first;
  return () => next++;
};
