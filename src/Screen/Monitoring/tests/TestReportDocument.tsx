/*
 * Lists the files handed over in the route's params, so it loads no list itself. Each row gets the
 * same setter for the downloading state, and the overlay covers the screen while that state is
 * true.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { HeaderCustom } from '../../../Components/Header/HeaderCustom';
import { LoadingOverlay } from '../../../Components/Loading/LoadingOverlay';
import { OneFileItemRuleThemAll } from '../../../Components/OneFileItemRuleThemAll';
import { ScreenFrame } from '../../../Components/ScreenFrame';
import { NothingThere } from '../parts/NothingThere';
import type { MonitoringParams } from '../routes';

/** The files inside one document. */
export default function TestReportDocument() {
  // Entries without a url are filtered out before the list sees them. If none is left, the text
  // for an empty document appears, even though data had entries.
  const { documentName, data } =
    useRoute<RouteProp<MonitoringParams, 'TestReportDocument'>>().params;
  // One flag serves all rows: whichever row sets it last decides whether the overlay shows.
  const [isDownloading, setIsDownloading] = useState(false);

  return (
    <ScreenFrame>
      <HeaderCustom showBack showBorder={false} title={documentName} />
      <FlashList
        data={data.filter(({ url }) => url)}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item: { title, updated_at, url } }) => (
          <OneFileItemRuleThemAll
            fileName={title}
            uploadAt={updated_at}
            url={url}
            setIsDownloading={setIsDownloading}
          />
        )}
        ListEmptyComponent={<NothingThere tx="Medicine.emptyDocument" />}
        showsVerticalScrollIndicator={false}
      />
      {isDownloading ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}
