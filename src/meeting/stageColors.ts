/** Rooms are dark, so that the pictures stand out. */
export const stageColors = { background: '#23262F', panel: '#3C4043' };
