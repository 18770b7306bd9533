/*
 * Asks the back end for a plan's stored studies, page by page, and for the address of one study.
 */
import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import type { GivenId } from '../../../api/records/values';

export const useStudies = (planId: GivenId) =>
  usePages({
    queryKey: ['file_PACS', String(planId)],
    // Each page holds up to 1000 studies.
    load: (page) =>
      backEnd().getFilePACS({ person_diseases_id: planId, limit: 1000, has_file: 1, page }),
  });

/** Where a study can be seen. */
export const studyAddress = (accession: string) => backEnd().getPACSurl({ accession });
