/*
 * Lists a plan's documents of one kind and opens two things over the list: a viewer for a pressed
 * picture and a sheet for uploading. The kind selects both the type asked of the query and the
 * text for an empty list. Rows report a picture to look at, and the state here decides what is
 * open. The upload button sits in the list's header and so scrolls with it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DashedButton } from '../../../Components/buttons/DashedButton';
import { PagedList } from '../../../Components/lists/PagedList';
import { PictureViewer } from '../../../Components/pictures/PictureViewer';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { DocumentUploadSheet } from '../documents/DocumentUploadSheet';
import { useMonitoringDocuments } from '../documents/queries';
import { type DocumentKind, documentKinds } from '../documents/records';
import { NothingThere } from '../parts/NothingThere';
import type { Plan } from '../plan';
import { DownloadRow } from './DownloadRow';
import { OlderFrame } from './OlderFrame';

/**
 * `title` and `upload` are translation keys; `kind` also goes to the upload sheet, so that new
 * documents belong to the kind listed.
 */
type Props = { title: TextKey; upload: TextKey; kind: DocumentKind; plan: Plan };

/** A plan's documents of one kind: pictures can be looked at, the others are downloaded. */
export const DocumentDownloads = ({ title, upload, kind, plan }: Props) => {
  // `type` is what the query takes, while `kind` is the key used within the app.
  const { type, texts } = documentKinds[kind];
  const documents = useMonitoringDocuments(plan, type, 10);
  // The sheet stays mounted and is switched by `visible`, unlike the viewer, which exists only
  // while there is a picture.
  const [isUploading, setUploading] = useState(false);
  // Set by a row's `onZoom`; null closes the viewer. It holds one picture, so the viewer gets a
  // list of one and can't page to the others.
  const [zoomed, setZoomed] = useState<{ uri: string } | null>(null);

  return (
    <OlderFrame tx={title}>
      <PagedList
        pages={documents}
        header={
          <DashedButton
            icon={Images.PLUS_GRAY}
            tx={upload}
            onPress={() => setUploading(true)}
            style={styles.upload}
          />
        }
        renderRow={(document) => <DownloadRow document={document} onZoom={setZoomed} />}
        emptyComponent={<NothingThere tx={texts.empty} />}
        contentStyle={styles.list}
      />
      {zoomed ? <PictureViewer pictures={[zoomed.uri]} onClose={() => setZoomed(null)} /> : null}
      <DocumentUploadSheet
        visible={isUploading}
        kind={kind}
        plan={plan}
        onClose={() => setUploading(false)}
      />
    </OlderFrame>
  );
};

const styles = StyleSheet.create({ list: { padding: 16 }, upload: { marginBottom: 12 } });
