/*
 * Shows two tiles, one for test documents and one for test results, and a button that opens the
 * upload sheet. Each tile is fed by its own query and leads to the matching list screen. The sheet
 * is a sibling of the list, opened and closed by the local `isUploading` state.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DashedButton } from '../../../Components/buttons/DashedButton';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { DocumentUploadSheet } from '../documents/DocumentUploadSheet';
import { useMonitoringDocuments } from '../documents/queries';
import { documentKinds } from '../documents/records';
import { useTestResults } from '../labResults/queries';
import { usePlan } from '../plan';
import type { MonitoringParams } from '../routes';
import { CountTile } from './CountTile';
import { OlderFrame } from './OlderFrame';

/** How many test documents and results a plan has, and the ways to them. */
export default function TestInformation() {
  const { navigate } = useOwnScreen();
  // Passed on unchanged when a tile is pressed, because TestDocument and TestList look up the plan
  // for themselves.
  const { params } = useRoute<RouteProp<MonitoringParams, 'TestInformation'>>();
  const plan = usePlan('common.alertContent.alertCareplan');
  // A limit of 1 keeps the answer small, since no rows are drawn here. The limit is part of the
  // query key, so this short page never stands in for the longer list in DocumentView.
  const documents = useMonitoringDocuments(plan, documentKinds.testResult.type, 1);
  const results = useTestResults(plan.planId, 1);
  const [isUploading, setUploading] = useState(false);
  // Refreshes both tiles together and finishes when both queries have answered. PagedList gets no
  // `pages` here, so the queries have to be refetched by hand.
  const reload = () => Promise.all([documents.refetch(), results.refetch()]);

  return (
    <OlderFrame tx="TestInformation.title">
      <PagedList
        header={
          <View style={styles.page}>
            <DashedButton
              icon={Images.PLUS_GRAY}
              tx="TestInformation.uploadImage"
              onPress={() => setUploading(true)}
            />
            <CountTile
              icon={Images.IMAGE}
              title="TestInformation.imageAndDocument"
              counted={documents}
              unit="TestInformation.file"
              onPress={() => navigate('TestDocument', params)}
            />
            <CountTile
              icon={Images.TEST}
              title="TestInformation.testList"
              counted={results}
              unit="TestInformation.test"
              onPress={() => navigate('TestList', params)}
            />
          </View>
        }
        onRefresh={reload}
      />
      <DocumentUploadSheet
        visible={isUploading}
        kind="testResult"
        plan={plan}
        onClose={() => setUploading(false)}
      />
    </OlderFrame>
  );
}

const styles = StyleSheet.create({ page: { gap: 16, padding: 16 } });
