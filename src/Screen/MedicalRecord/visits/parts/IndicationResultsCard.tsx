/*
 * Shows the ordered examinations of a visit that are answered by files and text, one below the
 * other in a single card. For each one, Indication lists the files, the description, the
 * diagnostic result and the conclusion, and Answer gives each of these its label or says that
 * there is none.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { VisitIndication } from '../../../../api/records/medicalRecords';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { LabelledRow } from '../../parts/LabelledRow';
import { wordsOf } from '../../records';
import { FileRow } from './FileRow';
import { VisitCard } from './VisitCard';

type Props = { listPacs: VisitIndication[]; patient?: string };

/** Imaging and whatever else was ordered and isn't told in values */
export const IndicationResultsCard = ({ listPacs, patient }: Props) => {
  const t = useText();
  return (
    <VisitCard title={t('health_record.imageAnalysation')}>
      {listPacs.map((indication, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hospitals repeat ids, and none may be missing
        <View key={index} style={[styles.indication, index > 0 && styles.next]}>
          <Indication indication={indication} patient={patient} />
        </View>
      ))}
    </VisitCard>
  );
};

type IndicationProps = { indication: VisitIndication; patient?: string };

/**
 * A file without a url falls back to its file_name; FileRow makes the row pressable only if that
 * is a web address. Of the examination_result_values just the first is shown.
 */
const Indication = ({ indication, patient }: IndicationProps) => {
  const { name, indication_files: files, examination_result: result } = indication;
  return (
    <>
      <Text selectable style={textStyles.heading}>
        {wordsOf(name)}
      </Text>
      <Answer tx="health_record.fileResults" isThere={!!files?.length} />
      {files?.map((file) => (
        <FileRow
          key={file.id}
          name={file.name}
          address={file.url || file.file_name || ''}
          patient={patient}
        />
      ))}
      <Answer tx="health_record.describe" value={result?.description} />
      <Answer
        tx="health_record.diagnosticResult"
        value={result?.examination_result_values?.[0]?.value}
      />
      <Answer tx="health_record.result" value={result?.conclusion_result} />
    </>
  );
};

type AnswerProps = { tx: TextKey; value?: string; isThere?: boolean };

/**
 * Normally the value decides whether there is an answer. The files have no value of their own, so
 * their line passes isThere instead: with one file the label stands alone above the file's row,
 * and with an empty or missing list it reads as none.
 */
const Answer = ({ tx, value, isThere = !!value }: AnswerProps) => {
  const t = useText();
  if (!isThere) return <LabelledRow title={t(tx)} value={t('health_record.none')} />;
  return <LabelledRow isHtml title={t(tx)} value={value} />;
};

/**
 * The line and the space above it go to each indication but the first, so they only ever separate
 * two.
 */
const styles = StyleSheet.create({
  indication: { gap: 8 },
  next: { borderTopColor: Colors.gray_300, borderTopWidth: 1, paddingTop: 12 },
});
