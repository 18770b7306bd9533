import { backEnd } from '../../api/backEnd';
import { usePages } from '../../api/pages';

/** No folder shows more entries than these. */
const FOLDER_SIZE = 100;

/** The first entries of a folder of a care plan. */
export const useFolder = (id: number, personDiseaseId: number) =>
  usePages({
    queryKey: ['get_sub_document', id, personDiseaseId],
    load: async () => {
      const { data } = await backEnd().getCarePlanDocumentOther({
        page_size: FOLDER_SIZE,
        person_disease_id: personDiseaseId,
        type: 4,
        parent_id: id,
      });
      return { data };
    },
  });
