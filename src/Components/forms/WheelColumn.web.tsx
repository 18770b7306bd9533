import type { CSSProperties } from 'react';
import { Colors } from '../../utils/colors';
import { textStyles } from '../texts/textStyles';
import type { WheelColumnProps } from './wheelColumnProps';

export const ROW = 48;
export const ROUND = 0.5;
const GAP = 4;

/** The browser's own list: it opens with a tap and takes what is typed. */
export const WheelColumn = ({
  label,
  choices,
  chosen,
  textOf,
  onTurn,
  onRest,
}: WheelColumnProps) => (
  <select
    aria-label={label}
    value={chosen}
    onChange={(event) => onTurn(Number(event.target.value))}
    // Report "at rest" only when focus leaves all select boxes: between two of them the date may
    // not exist yet (February 31).
    onBlur={({ relatedTarget }) => {
      if (!(relatedTarget instanceof HTMLSelectElement)) onRest();
    }}
    style={styles.list}
  >
    {choices.map((choice) => (
      <option key={choice} value={choice}>
        {textOf(choice)}
      </option>
    ))}
  </select>
);

const styles: Record<string, CSSProperties> = {
  list: {
    ...textStyles.title,
    appearance: 'none',
    backgroundColor: Colors.white,
    border: 'none',
    borderRadius: 8,
    cursor: 'pointer',
    flex: 1,
    height: ROW - 2 * GAP,
    margin: `${ROUND * ROW + GAP}px ${GAP}px`,
    minWidth: 0,
    padding: 0,
    // Above the band in the middle
    position: 'relative',
    textAlign: 'center',
    textAlignLast: 'center',
  },
};
