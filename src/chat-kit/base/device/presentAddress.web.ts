/**
 * Hands the address back unchanged, as no app folder moves here.
 */
export const presentAddress = (stored: string) => stored;
