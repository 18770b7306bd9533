import { useRef } from 'react';
import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import type { FilePart } from '../../../utils/filePart';
import { formDataOf } from '../../../utils/formData';
import { type Plan, patientOf } from '../plan';
import { type DocumentKind, type DocumentType, documentKinds } from './records';

/** The plan's documents of one type, read anew whenever the doctor comes back to them. */
export const useDocuments = (plan: Plan, type: DocumentType, limit = 20) =>
  usePages({
    queryKey: ['plan_documents', String(plan.planId), type, limit],
    load: async (page) =>
      backEnd().getCarePlanDocument(await patientOf(plan), {
        person_diseases_id: plan.planId,
        limit,
        type,
        page,
      }),
  });

export const useUploadDocument = (plan: Plan, kind: DocumentKind) => {
  const namedResult = useRef<string>(undefined);

  return async (name: string, file: FilePart) => {
    const personId = await patientOf(plan);
    // An upload that is tried again has its result already.
    if (kind === 'testResult' && namedResult.current !== name) {
      await backEnd().createTestResult({
        person_diseases_id: plan.planId,
        person_id: personId,
        test_result_name: name,
        test_result_desc: '',
        type: 1,
      });
      namedResult.current = name;
    }
    const form = await formDataOf([
      ['person_id', String(personId)],
      ['person_diseases_id', String(plan.planId)],
      ['content', name],
      ['type', String(documentKinds[kind].type)],
      ['file', file],
    ]);
    await backEnd().uploadDocument(personId, form);
  };
};
