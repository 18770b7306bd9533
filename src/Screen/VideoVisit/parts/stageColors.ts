/** A consultation takes place on a dark stage. */
export const stageColors = { background: '#23262F', panel: '#3C4043' };
