/*
 * Resolves the plan and hands it to DocumentDownloads with the `testResult` kind, whose uploads
 * also create a test result.
 */
import { usePlan } from '../plan';
import { DocumentDownloads } from './DocumentDownloads';

/** A plan's test documents, to download. */
export default function TestDocument() {
  const plan = usePlan('common.alertContent.alertCareplan');
  return (
    <DocumentDownloads
      title="TestDocument.title"
      upload="TestDocument.uploadImage"
      kind="testResult"
      plan={plan}
    />
  );
}
