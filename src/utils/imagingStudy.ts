import type { TextKey } from '../i18n/textKey';
import { Colors } from './colors';

const PROCESSING = 1;
const READY = 2;

/** What the platform has made of the pictures that were uploaded for an imaging study */
const states: Record<number, { label: TextKey; color: string }> = {
  [PROCESSING]: { label: 'Pacs.isProcessing', color: Colors.orange_475 },
  [READY]: { label: 'Pacs.finish', color: Colors.green_425 },
};

const failed = { label: 'Pacs.noProcess', color: Colors.red_560 } as const;

type Study = { status: number };

export const studyStateOf = ({ status }: Study) => states[status] ?? failed;

export const isStudyReady = ({ status }: Study) => status === READY;
