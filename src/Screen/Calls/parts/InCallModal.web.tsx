/** A browser shows its calls in the panel alone. */
export const InCallModal = () => null;
