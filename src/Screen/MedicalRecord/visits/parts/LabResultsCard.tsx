/*
 * Shows the laboratory tests of a visit in one card, each with its name above a table of its own.
 * ResultHead and ResultRows draw the tables, so the columns are theirs to arrange.
 */
import { Text, View } from 'react-native';
import type { PatientVisitDetail } from '../../../../api/records/medicalRecords';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { ResultHead, ResultRows } from '../../parts/ResultRows';
import { VisitCard } from './VisitCard';

type Props = { listExam: NonNullable<PatientVisitDetail['indication_exam']> };

/**
 * A test without a result passes an empty list, so its name and the table's head still appear.
 */
export const LabResultsCard = ({ listExam }: Props) => {
  const t = useText();
  // The same three column titles serve each table, so they are made once.
  const titles = [t('health_record.exam'), t('health_record.rs'), t('health_record.normal')];
  return (
    <VisitCard title={t('health_record.exam')}>
      {listExam.map(({ name, examination_result: result }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the tests have no ids
        <View key={index}>
          <Text style={textStyles.strong}>{name}</Text>
          <View role="table">
            <ResultHead titles={titles} />
            <ResultRows
              values={result?.examination_result_values ?? []}
              noteLabel={t('health_record.note')}
            />
          </View>
        </View>
      ))}
    </VisitCard>
  );
};
