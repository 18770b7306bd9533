/*
 * Lists a plan's documents of one kind, with a floating button that opens the upload sheet.
 * DocumentView owns the query and the sheet's state; DocumentRow turns a record into the props of
 * the shared file item. A row can be pressed if the document holds a list of files, which then
 * opens TestReportDocument.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { PersonDocument } from '../../../api/records/carePlans';
import { FloatingButton } from '../../../Components/buttons/FloatingButton';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { avatarUrl } from '../../../utils/avatarUrl';
import { usePatientName } from '../../Careplan/queries';
import { uploaderText } from '../../Careplan/records';
import { OneFileItemRuleThemAll } from '../../Viewers/shared/OneFileItemRuleThemAll';
import { NothingThere } from '../parts/NothingThere';
import type { Plan } from '../plan';
import { DocumentUploadSheet } from './DocumentUploadSheet';
import { useMonitoringDocuments } from './queries';
import { type DocumentKind, documentKinds, filesOf } from './records';

type Props = { kind: DocumentKind; plan: Plan };

/** A plan's documents of one kind, and the way to add one. */
export const DocumentView = ({ kind, plan }: Props) => {
  // `test` and `testResult` share one type number, so both kinds list the same documents and
  // differ in their texts and in what an upload does.
  const { type, texts } = documentKinds[kind];
  const documents = useMonitoringDocuments(plan, type);
  const patient = usePatientName(plan);
  // The sheet stays in the tree and renders nothing while this is false.
  const [isUploading, setUploading] = useState(false);

  return (
    <View style={{ flex: 1 }}>
      <PagedList
        pages={documents}
        keyOf={({ id }) => id}
        renderRow={(document) => <DocumentRow document={document} kind={kind} patient={patient} />}
        emptyComponent={<NothingThere tx={texts.empty} />}
        contentStyle={{ paddingBottom: 96 }}
      />
      {documents.isPending ? null : (
        <FloatingButton
          icon={Images.UPLOAD_FILE_CIRCLE}
          tx={texts.upload}
          onPress={() => setUploading(true)}
        />
      )}
      <DocumentUploadSheet
        visible={isUploading}
        kind={kind}
        plan={plan}
        onClose={() => setUploading(false)}
      />
    </View>
  );
};

/**
 * `patient` is optional because the name comes from a query of its own; rows are drawn without
 * waiting for it.
 */
type RowProps = { document: PersonDocument; kind: DocumentKind; patient?: string };

const DocumentRow = ({ document, kind, patient }: RowProps) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // `link` is the document's own file, while `document_link` is text that may hold several files,
  // read by `filesOf`.
  const { name, updated_at, link, document_link } = document;
  // A prescription is one file, whatever the server lists beside it.
  const files = kind === 'prescription' ? undefined : filesOf(document_link);
  // Without `files` the item gets no `onPress`. An empty list still counts as files, because an
  // empty array is truthy, so such a row can be pressed and opens with no files. The address is
  // left out when there is no link.
  return (
    <OneFileItemRuleThemAll
      fileName={name}
      uploadAt={updated_at}
      uploadedBy={uploaderText(document, t)}
      url={link && avatarUrl(link).uri}
      patient={patient}
      onPress={
        files &&
        (() => navigate('TestReportDocument', { documentName: name, data: files, patient }))
      }
      setIsDownloading={showNothing}
    />
  );
};

/**
 * The item reports its downloading state, which this list does not use. Kept outside the component
 * so that it is the same function on every render.
 */
const showNothing = () => {};
