import type { AreaRoutes } from '../../navigation/route';

export type ClinicalReferenceParams = {
  UpToDate: undefined;
  UTDSearchResult: { searchKeyword: string };
  /** A topic that a link leads to has no title yet. */
  UTDDetail: {
    slug: string;
    title?: string;
    /** How many links led here: topics link to each other, and the way back leads through them all. */
    depth?: number;
  };
  /** The numbers of the references: "3", "1,4-6" */
  UTDDetailCitation: { slug: string; citation_range: string };
  UTDDetailGrade: { gradeId: string };
  UTDDetailGraphic: { listId: string[] };
};

export const clinicalReferenceRoutes: AreaRoutes<ClinicalReferenceParams> = {
  UpToDate: { load: () => import('./UpToDate') },
  UTDSearchResult: {
    load: () => import('./UTDSearchResult'),
    about: ({ searchKeyword }) => searchKeyword,
  },
  UTDDetail: {
    load: () => import('./UTDDetail'),
    about: ({ slug, depth }) => [slug, depth],
  },
  UTDDetailCitation: {
    load: () => import('./UTDDetailCitation'),
    about: ({ slug, citation_range }) => [slug, citation_range],
  },
  UTDDetailGrade: { load: () => import('./UTDDetailGrade'), about: ({ gradeId }) => gradeId },
  UTDDetailGraphic: { load: () => import('./UTDDetailGraphic'), about: ({ listId }) => listId },
};
