/** The phone draws its alerts itself. */
export const AlertHost = () => null;
