import type { AreaRoutes } from '../../navigation/route';

export type ClinicalReferenceParams = {
  UpToDate: undefined;
  UTDSearchResult: { searchKeyword: string };
  /** A topic that a link leads to has no title yet. */
  UTDDetail: { slug: string; title?: string };
  /** The numbers of the references: "3", "1,4-6" */
  UTDDetailCitation: { slug: string; citation_range: string };
  UTDDetailGrade: { gradeId: string };
  UTDDetailGraphic: { listId: string[] };
};

export const clinicalReferenceRoutes: AreaRoutes<ClinicalReferenceParams> = {
  UpToDate: { load: () => import('./UpToDate') },
  UTDSearchResult: { load: () => import('./UTDSearchResult') },
  UTDDetail: { load: () => import('./UTDDetail') },
  UTDDetailCitation: { load: () => import('./UTDDetailCitation') },
  UTDDetailGrade: { load: () => import('./UTDDetailGrade') },
  UTDDetailGraphic: { load: () => import('./UTDDetailGraphic') },
};
