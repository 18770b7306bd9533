import type { CSSProperties } from 'react';
import { Colors } from '../../utils/colors';
import { textStyles } from '../texts/textStyles';
import type { WheelColumnProps } from './wheelColumnProps';

export const ROW = 48;
export const ROUND = 0.5;
export const NOTE = 0;
const GAP = 4;

/** The browser's own list: it opens with a tap and takes what is typed. */
export const WheelColumn = ({ label, mark, choices, chosen, textOf, onTurn }: WheelColumnProps) => (
  <>
    {mark ? (
      <span aria-hidden style={styles.mark}>
        {mark}
      </span>
    ) : null}
    <select
      aria-label={label}
      value={chosen}
      onChange={(event) => onTurn(Number(event.target.value))}
      style={styles.list}
    >
      {choices.map((choice) => (
        <option key={choice} value={choice}>
          {textOf(choice)}
        </option>
      ))}
    </select>
  </>
);

const arrow = `<svg xmlns="http://www.w3.org/2000/svg" width="8" height="5"><path d="M.7.7 4 4 7.3.7" fill="none" stroke="${Colors.neutral_60}" stroke-width="1.4"/></svg>`;

const styles: Record<string, CSSProperties> = {
  mark: { ...textStyles.title, alignSelf: 'center', position: 'relative' },
  list: {
    ...textStyles.title,
    appearance: 'none',
    background: `${Colors.white} url("data:image/svg+xml,${encodeURIComponent(arrow)}") no-repeat right 4px center`,
    border: 'none',
    borderRadius: 8,
    cursor: 'pointer',
    // As wide as its longest choice, and a share of the rest
    flex: '1 1 auto',
    height: ROW - 2 * GAP,
    margin: `${ROUND * ROW + GAP}px ${GAP / 2}px`,
    minWidth: 0,
    padding: '0 13px 0 0',
    // Above the band in the middle
    position: 'relative',
    textAlign: 'center',
    textAlignLast: 'center',
  },
};
