/*
 * Shows what one test found: a table of measured values, then explorations and pictures. The two
 * parts come from separate queries, so either can be shown when the other fails. Values outside
 * their thresholds are coloured through labFlag, with one of two palettes chosen by isOlder, which
 * is handed down to every table.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import type { PersonTestValue, TestResultDetail } from '../../../../api/records/monitoring';
import type { GivenId, Id } from '../../../../api/records/values';
import { EmptyList } from '../../../../Components/lists/EmptyList';
import { Loaded } from '../../../../Components/lists/Loaded';
import { Colors } from '../../../../utils/colors';
import { labFlag } from '../../../../utils/laboratory/labFlag';
import { labRangeText } from '../../../../utils/laboratory/labRangeText';
import { plainTextOf } from '../../../../utils/text';
import { useTestAttachments, useTestValues } from '../queries';
import { ResultPictures } from './ResultPictures';
import { ResultTable } from './ResultTable';

type Look = {
  /** Blue heads, columns of one width and other colours for what lies outside the normal */
  isOlder?: boolean;
};

type Props = Look & { planId: GivenId; resultId: Id; header?: ReactNode };

/** The values of one test with what lies outside the normal, and what was found besides. */
export const ResultSections = ({ planId, resultId, header, isOlder }: Props) => {
  const values = useTestValues(planId, resultId);
  const attachments = useTestAttachments(resultId);
  // Used when the values fail: one press then fetches both parts again.
  const reload = () => Promise.all([values.refetch(), attachments.refetch()]);

  // The attachments wait until one of the queries has data, so if both fail there is a single
  // error with a single Reload. If just the values fail, the attachments still appear below that
  // error. An empty list of values draws nothing here; whether the whole test is empty is decided
  // in Attachments.
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: 30 }}>
      {header}
      <Loaded
        isPart
        query={{ ...values, refetch: reload }}
        below={
          values.data || attachments.data ? (
            <Loaded isPart query={attachments}>
              {(attached) => (
                <Attachments
                  {...attached}
                  planId={planId}
                  isAlone={values.data?.length === 0}
                  isOlder={isOlder}
                />
              )}
            </Loaded>
          ) : null
        }
      >
        {(measured) =>
          measured.length > 0 ? <Values values={measured} isOlder={isOlder} /> : null
        }
      </Loaded>
    </ScrollView>
  );
};

/**
 * For values below and above the thresholds. The second pair, olderColors, takes its place when
 * isOlder is set.
 */
const colors = { low: Colors.blue_6, high: Colors.error };
const olderColors = { low: Colors.green_525, high: Colors.red_555 };

type Measured = Partial<
  Pick<PersonTestValue, 'test_value' | 'lower_threshold' | 'upper_threshold'>
>;

/**
 * Gives the thresholds the short names that labFlag and labRangeText read. Explorations go through
 * it as well, which is why each field may be missing.
 */
const rowOf = ({ test_value: value, lower_threshold: low, upper_threshold: high }: Measured) => ({
  value,
  low,
  high,
});

/** A long unit goes on in the next line after a stroke, not in the middle of a word. */
const breakable = (unit: string) =>
  unit.length > 'mmol/L'.length ? unit.replaceAll('/', '/\u200b') : unit;

/**
 * The widths are shares of the row: 1.25, 1, 0.75 and 1.5, or four equal ones when isOlder is set.
 * The order of the columns must match the order of the cells.
 */
const Values = ({ values, isOlder }: Look & { values: PersonTestValue[] }) => (
  <ResultTable
    isBlue={isOlder}
    columns={[
      { title: 'TestDetail.heathIndex', width: isOlder ? 1 : 1.25 },
      { title: 'TestDetail.value', width: 1 },
      { title: 'TestDetail.unit', width: isOlder ? 1 : 0.75 },
      { title: 'TestDetail.normal', width: isOlder ? 1 : 1.5 },
    ]}
    rows={values.map((value) => {
      const { test_name, test_value, test_unit } = value;
      const row = rowOf(value);
      // 2.9 with thresholds 3.5 and 5.1 gets the letter L and the low colour; 4 gets no letter.
      const { letter, color } = labFlag(isOlder ? olderColors : colors, row);
      // Tags are taken out of the unit before breakable sees it. Otherwise "10<sup>9</sup>/L"
      // would count as long and the stroke inside its tag would be split; as "10⁹/L" it has 5
      // characters, below the limit of 6, and stays whole. A missing value is written as an empty
      // text, not as "null".
      return {
        color,
        cells: [
          plainTextOf(test_name),
          plainTextOf(`${test_value ?? ''}${letter}`),
          breakable(plainTextOf(test_unit)),
          // Here a value without a lower limit begins at 0.
          labRangeText(row).replace(/^≤/, '0 -'),
        ],
      };
    })}
  />
);

type AttachmentsProps = Look &
  Pick<Props, 'planId'> &
  Partial<Pick<TestResultDetail, 'person_exploration' | 'document'>> & { isAlone: boolean };

/**
 * The part below the values, drawn once the attachments have loaded.
 */
const Attachments = ({
  person_exploration,
  document,
  planId,
  isAlone,
  isOlder,
}: AttachmentsProps) => {
  // Either list may be missing from the answer and then counts as empty.
  const explorations = person_exploration ?? [];
  const pictures = document ?? [];
  // ResultPictures skips entries without a link, so without this check its heading could stand
  // above nothing.
  const hasPictures = pictures.some(({ link }) => link);
  // isAlone is true just when the values have loaded and are none. If they failed it is false, so
  // the screen doesn't call a test empty whose values are unknown.
  if (isAlone && explorations.length === 0 && !hasPictures) return <EmptyList />;
  // Explorations take their colour from labFlag but leave out its letter.
  return (
    <>
      {explorations.length > 0 ? (
        <ResultTable
          isBlue={isOlder}
          columns={[
            { title: 'TestDetail.test', width: 1 },
            { title: 'TestDetail.description', width: 2 },
            { title: 'TestDetail.value', width: 1 },
          ]}
          rows={explorations.map((found) => ({
            color: labFlag(isOlder ? olderColors : colors, rowOf(found)).color,
            cells: [found.exploration_name, found.exploration_desc, found.exploration_result].map(
              plainTextOf,
            ),
          }))}
        />
      ) : null}
      {hasPictures ? <ResultPictures pictures={pictures} planId={planId} /> : null}
    </>
  );
};
