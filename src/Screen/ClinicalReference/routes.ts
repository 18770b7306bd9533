import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type ClinicalReferenceParams = {
  UpToDate: OpenParams;
  UTDSearchResult: OpenParams;
  UTDDetail: OpenParams;
  UTDDetailCitation: OpenParams;
  UTDDetailGrade: OpenParams;
  UTDDetailGraphic: OpenParams;
};

export const clinicalReferenceRoutes: AreaRoutes<ClinicalReferenceParams> = {
  UpToDate: {},
  UTDSearchResult: {},
  UTDDetail: {},
  UTDDetailCitation: {},
  UTDDetailGrade: {},
  UTDDetailGraphic: {},
};
