/*
 * Shows one test result from two independent queries: the measured values, and the attachments
 * with explorations and pictures. Each section appears only when it has something to show, so one
 * query's data is visible even if the other fails. Failed queries share one reload notice below
 * the sections, and an overlay covers the first loading of either.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { LoadFailed } from '../../../Components/lists/LoadFailed';
import type { MonitoringParams } from '../routes';
import { ResultPictures } from './parts/ResultPictures';
import { ResultTable } from './parts/ResultTable';
import { useTestAttachments, useTestValues } from './queries';
import { flagOf, rangeOf, wordsOf } from './records';

/** The values of one test with what lies outside the normal, and what was found besides. */
export default function TestReportDetail() {
  const { params } = useRoute<RouteProp<MonitoringParams, 'TestReportDetail'>>();
  const { person_diseases_id: planId, person_test_result_id: id, title } = params;
  const values = useTestValues(planId, id);
  const attachments = useTestAttachments(id);
  // While the attachments are loading or have failed, data is undefined, and the empty lists keep
  // the length and some checks below working.
  const { person_exploration: explorations = [], document: pictures = [] } = attachments.data ?? {};
  // A query counts as failed only if it has no data at all. When a later refetch fails, the values
  // already loaded stay on the page without a notice, and the reload below repeats just the
  // queries listed here.
  const failed = [values, attachments].filter(({ data, isError }) => !data && isError);

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={title} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: 30 }}
      >
        {values.data?.length ? (
          <ResultTable
            columns={[
              { title: 'TestDetail.heathIndex', width: 1.25 },
              { title: 'TestDetail.value', width: 1 },
              { title: 'TestDetail.unit', width: 0.75 },
              { title: 'TestDetail.normal', width: 1.5 },
            ]}
            rows={values.data.map((value) => {
              // The flag's letter is put right behind the value, and its color goes to the whole
              // row. A value of 7.8 with a letter H would read "7.8H"; a missing value leaves the
              // letter alone instead of "null".
              const { letter, color } = flagOf(value);
              const { test_name, test_value, test_unit } = value;
              return {
                color,
                cells: [test_name, `${test_value ?? ''}${letter}`, test_unit, rangeOf(value)],
              };
            })}
          />
        ) : null}
        {explorations.length > 0 ? (
          <ResultTable
            columns={[
              { title: 'TestDetail.test', width: 1 },
              { title: 'TestDetail.description', width: 2 },
              { title: 'TestDetail.value', width: 1 },
            ]}
            rows={explorations.map((found) => ({
              color: flagOf(found).color,
              cells: [found.exploration_name, found.exploration_desc, found.exploration_result].map(
                wordsOf,
              ),
            }))}
          />
        ) : null}
        {pictures.some(({ link }) => link) ? <ResultPictures pictures={pictures} /> : null}
        {failed.length > 0 ? (
          <LoadFailed onReload={() => failed.forEach((query) => void query.refetch())} />
        ) : null}
      </ScrollView>
      {values.isLoading || attachments.isLoading ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}
