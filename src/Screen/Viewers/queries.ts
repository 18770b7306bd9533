import { backEnd } from '../../api/backEnd';
import { usePages } from '../../api/pages';

/** What lies in a folder of a care plan. */
export const useFolder = (id: number, personDiseaseId: number) =>
  usePages({
    queryKey: ['get_sub_document', id, personDiseaseId],
    load: (page_num) =>
      backEnd().getCarePlanDocumentOther({
        page_size: 100,
        page_num,
        person_disease_id: personDiseaseId,
        type: 4,
        parent_id: id,
      }),
  });
