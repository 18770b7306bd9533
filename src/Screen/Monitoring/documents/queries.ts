import { useMutation } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import type { FilePart } from '../../../utils/filePart';
import { formDataOf } from '../../../utils/formData';
import { type Plan, patientOf } from '../plan';
import type { DocumentType } from './records';

/** The plan's documents of one type, read anew whenever the doctor comes back to them. */
export const useDocuments = (plan: Plan, type: DocumentType) =>
  usePages({
    queryKey: ['plan_documents', String(plan.planId), type],
    load: async (page) =>
      backEnd().getCarePlanDocument(await patientOf(plan), {
        person_diseases_id: plan.planId,
        limit: 20,
        type,
        page,
      }),
  });

export const useUploadDocument = (plan: Plan, type: DocumentType) =>
  useMutation({
    mutationFn: async ({ name, file }: { name: string; file: FilePart }) => {
      const personId = await patientOf(plan);
      const form = await formDataOf([
        ['person_id', String(personId)],
        ['person_diseases_id', String(plan.planId)],
        ['content', name],
        ['type', String(type)],
        ['file', file],
      ]);
      await backEnd().uploadDocument(personId, form);
    },
  });
