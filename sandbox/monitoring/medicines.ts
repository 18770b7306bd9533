import type { PersonMedicine } from '../../src/api/records/monitoring.ts';
import { Table } from '../Table.ts';

type Medicine = PersonMedicine & { planId: number };

export const medicines = new Table<Medicine>(7801);

/** What was prescribed on a plan, the newest first. */
export const medicinesOf = (planId: number) =>
  medicines.rows
    .filter((medicine) => medicine.planId === planId)
    .sort((a, b) => b.created_at.localeCompare(a.created_at) || a.id - b.id)
    .map(({ planId: _, ...medicine }): PersonMedicine => medicine);
