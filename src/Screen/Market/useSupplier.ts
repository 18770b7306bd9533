import { useAppSelector } from '../../store/store';

/** Whose shop the current workspace has; nothing where it has none. */
export const useSupplier = () =>
  useAppSelector((state) => state.authStackReducer.ecom_supplier) ?? undefined;
