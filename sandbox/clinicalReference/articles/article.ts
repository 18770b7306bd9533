/** A topic of the reference. Texts may hold HTML; all are sample texts of our own. */
export type Article = {
  slug: string;
  title: string;
  english: string;
  /** Further words under which it is looked for */
  terms: string[];
  summary: string;
  diagnosis: string[];
  table: { title: string; rows: string[][] };
  /** Each with the grade of its evidence, an entry of `grades` */
  treatment: [text: string, grade: string][];
  followUp: string[];
  related: string[];
  graphics: string[];
  /** Numbers in `citations` */
  references: number[];
};
