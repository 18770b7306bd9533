import { alertPayment } from './alertPayment';

/** Says how a payment went. On Android, a toast does. */
export const tellPayment = alertPayment;
