/** A phone has no keyboard whose focus could get lost. */
export const keepPlace = () => {};
