export type WheelColumnProps = {
  label: string;
  choices: number[];
  chosen: number;
  textOf: (choice: number) => string;
  /** Whatever passes the middle while the wheel turns */
  onTurn: (choice: number) => void;
  /** The wheel stands still again. */
  onRest: () => void;
};
