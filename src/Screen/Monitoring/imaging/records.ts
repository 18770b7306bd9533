/*
 * Turns a study's status number into the label and colour of its row.
 */
import type { PacsItem } from '../../../api/records/monitoring';
import type { TextKey } from '../../../i18n/textKey';
import { Colors, getColor } from '../../../utils/colors';

const states: Record<number, { label: TextKey; color: string }> = {
  1: { label: 'Pacs.isProcessing', color: Colors.orange_475 },
  2: { label: 'Pacs.finish', color: Colors.green_425 },
};

const failed = { label: 'Pacs.noProcess', color: getColor('red') } as const;

/**
 * Any status besides 1 and 2, such as 3, ends as failed.
 */
export const stateOf = ({ status }: Pick<PacsItem, 'status'>) => states[status] ?? failed;
