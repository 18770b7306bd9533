import { useAppSelector } from '../../store/store';

/** The supplier whose shop the current workspace has, if any */
export const useSupplier = () =>
  useAppSelector((state) => state.authStackReducer.ecom_supplier) ?? undefined;
