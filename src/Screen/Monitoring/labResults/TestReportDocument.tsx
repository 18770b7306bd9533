/*
 * Lists the files of one document, which arrive complete in the route's parameters, so nothing is
 * loaded here. Each row gets a setter with which it can raise the overlay over the whole screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { RowList } from '../../../Components/lists/RowList';
import { OneFileItemRuleThemAll } from '../../Viewers/shared/OneFileItemRuleThemAll';
import { NothingThere } from '../parts/NothingThere';
import type { MonitoringParams } from '../routes';

/** The files inside one document. */
export default function TestReportDocument() {
  const { documentName, data, patient } =
    useRoute<RouteProp<MonitoringParams, 'TestReportDocument'>>().params;
  // One flag for all rows: the overlay belongs to the screen, not to the file that set it.
  const [isDownloading, setIsDownloading] = useState(false);

  // Files without a url are dropped before the rows are counted, so a document that holds nothing
  // else shows the empty text. The index used as key is the place in this shortened list.
  return (
    <ScreenFrame>
      <HeaderCustom showBack showBorder={false} title={documentName} subTitle={patient} />
      <RowList
        rows={data.filter(({ url }) => url)}
        // Not every writer of such a list numbers its files.
        keyExtractor={(_, index) => String(index)}
        renderRow={({ title, updated_at, url }) => (
          <OneFileItemRuleThemAll
            fileName={title}
            uploadAt={updated_at}
            url={url}
            patient={patient}
            setIsDownloading={setIsDownloading}
          />
        )}
        empty={<NothingThere tx="Medicine.emptyDocument" />}
        showsVerticalScrollIndicator={false}
      />
      {isDownloading ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}
