import type { Id } from './identity';

export type EcomSupplier = { id: Id; org_id: Id; scope: string; scope_id: Id };
