/*
 * Resolves the plan and hands it to DocumentDownloads with the prescription kind and two text
 * keys; the list and upload happen there.
 */
import { usePlan } from '../plan';
import { DocumentDownloads } from './DocumentDownloads';

/** A plan's prescriptions, to download. */
export default function MedicineDocument() {
  const plan = usePlan('common.alertContent.alertCareplan');
  return (
    <DocumentDownloads
      title="MedicineDocument.title"
      upload="MedicineDocument.uploadImage"
      kind="prescription"
      plan={plan}
    />
  );
}
