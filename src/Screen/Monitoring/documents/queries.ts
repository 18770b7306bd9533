/*
 * Reads a plan's documents page by page and uploads new ones. An upload for the `testResult` kind
 * has two steps, first creating the test result and then sending the file, and each step can be
 * repeated without storing its record twice. Both rely on useSendOnce, which gets a way to send
 * and a way to find what an earlier attempt may have stored. Documents are reloaded under the key
 * they share with the plan's other uploads.
 */
import { backEnd } from '../../../api/backEnd';
import { isStoredSince } from '../../../api/lostAnswers';
import { NEWEST_FIRST, usePages } from '../../../api/pages';
import { reload, thenReload } from '../../../api/reload';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useIsOwn } from '../../../session/useIsOwn';
import { useKept } from '../../../session/useKept';
import type { FilePart } from '../../../utils/files/filePart';
import { formDataOf } from '../../../utils/files/formData';
import { uploadsKey } from '../../Careplan/queries';
import { type Plan, patientOf } from '../plan';
import { type DocumentKind, type DocumentType, documentKinds } from './records';

/** The plan's documents of one type, read anew whenever the doctor comes back to them. */
export const useMonitoringDocuments = (plan: Plan, type: DocumentType, limit = 20) =>
  usePages({
    queryKey: [...uploadsKey(plan.planId), 'documents', type, limit],
    // The patient's id may have to be waited for, so it is asked for inside the load and not when
    // the hook runs.
    load: async (page) =>
      backEnd().getCarePlanDocument(await patientOf(plan), {
        person_diseases_id: plan.planId,
        limit,
        type,
        page,
      }),
  });

/**
 * The returned function takes a name and a file. It rejects when a step fails, and may then be
 * called again with the same values.
 */
export const useUploadDocument = (plan: Plan, kind: DocumentKind) => {
  const isOwn = useIsOwn();
  const draft = `${kind} of ${plan.planId}`;
  // The name whose test result is known to exist. It is kept outside the component, so it outlasts
  // a closed sheet.
  const namedResult = useKept<string>(`${draft}/named`);
  const { type } = documentKinds[kind];
  // Both lookups read just the 20 newest entries, so a record pushed further down would not be
  // found.
  const newest = { person_diseases_id: plan.planId, limit: 20, page: 1, ...NEWEST_FIRST };

  // Has a draft key of its own, apart from the upload's, so that the two steps are not taken for
  // one another.
  const nameResultOnce = useSendOnce<string, unknown>({
    draft: `${draft}/name`,
    send: async (name) =>
      backEnd().createTestResult({
        person_diseases_id: plan.planId,
        person_id: await patientOf(plan),
        test_result_name: name,
        test_result_desc: '',
        type: 1,
      }),
    // A result counts as this one if the user made it, its trimmed name is equal and it was stored
    // since the sending began. Without the time, an older test of the same name would match.
    find: async (name, since) =>
      (await backEnd().getTestResult(newest)).data.find(
        (result) =>
          isOwn(result.created_by) &&
          result.test_result_name?.trim() === name.trim() &&
          isStoredSince(result.created_at, since),
      ),
  });

  const uploadOnce = useSendOnce<{ name: string; file: FilePart }, unknown>({
    draft,
    describe: ({ name }) => name,
    // Form fields are text, so the numbers are turned into strings; the name travels as `content`,
    // which the lookup below compares.
    send: async ({ name, file }) => {
      const personId = await patientOf(plan);
      const form = await formDataOf([
        ['person_id', String(personId)],
        ['person_diseases_id', String(plan.planId)],
        ['content', name],
        ['type', String(type)],
        ['file', file],
      ]);
      return backEnd().uploadDocument(personId, form);
    },
    // Narrowed by type, so a prescription of the same name is not mistaken for a test. The
    // uploader is the doctor if there is one, otherwise the person.
    find: async ({ name }, since) => {
      const personId = await patientOf(plan);
      const { data } = await backEnd().getCarePlanDocument(personId, { ...newest, type });
      return data.find(
        ({ content, created_at, doctor, person }) =>
          isOwn(doctor ?? person) &&
          content?.trim() === name.trim() &&
          isStoredSince(created_at, since),
      );
    },
  });

  const upload = async (name: string, file: FilePart) => {
    // When an upload is tried again, its test result has already been created.
    if (kind === 'testResult' && namedResult.read() !== name) {
      // Written down only after the result exists: if creating it fails, the next try comes
      // through here again. A changed name differs from the kept one and gets its own result.
      await nameResultOnce(name);
      namedResult.write(name);
    }
    await uploadOnce({ name, file });
  };
  return (...sent: Parameters<typeof upload>) =>
    thenReload(upload(...sent), () => reload(uploadsKey(plan.planId)));
};
