import { Colors } from '../utils/colors';

/** Rooms are dark, so that the pictures stand out. */
export const stageColors = { background: Colors.stage, panel: Colors.panel };
