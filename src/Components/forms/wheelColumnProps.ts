export type WheelColumnProps = {
  label: string;
  /** Between it and the column before, where they don't stand in one band */
  mark?: string;
  choices: number[];
  chosen: number;
  textOf: (choice: number) => string;
  /** Whatever passes the middle while the wheel turns */
  onTurn: (choice: number) => void;
};
