/*
 * Draws the admission form of one record in a sheet. The master data of the loaded record goes
 * through `decodeMaster`, which gives a function from field keys to finished texts. That `textOf`
 * is passed down through sections and rows, while `admissionForm` decides which labels and keys
 * appear and in what order. So the components here know no field by name.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { GivenId } from '../../../../api/records/values';
import { Loaded } from '../../../../Components/lists/Loaded';
import { textStyles } from '../../../../Components/texts/textStyles';
import { FoldingSection, useSections } from '../../parts/FoldingSection';
import { LabelledRow } from '../../parts/LabelledRow';
import { Markup } from '../../parts/Markup';
import { RecordSheet } from '../parts/RecordSheet';
import { useRecord } from '../queries';
import { decodeMaster, isUnknown } from './decodeMaster';
import { admissionForm, type FormRow, type FormSection } from './layout';

type Props = { id: GivenId; visible: boolean; onClose: () => void };

type TextOf = ReturnType<typeof decodeMaster>;

/** The hospital's admission form. */
export const AdmissionSheet = ({ id, ...sheet }: Props) => {
  // Queried by id here as well, so whoever opens the sheet needs to pass no record. The title can
  // lack the patient's name until the data is there.
  const record = useRecord(id);
  return (
    <RecordSheet title="Bệnh án vào viện" patient={record.data?.person?.name} {...sheet}>
      <Loaded isPart query={record}>
        {({ medical_record_master }) => (
          <AdmissionForm textOf={decodeMaster(medical_record_master ?? {})} />
        )}
      </Loaded>
    </RecordSheet>
  );
};

/**
 * Folding state is asked for by section name, which is also the React key, so two sections must
 * not share a name. Headings stay outside the folding.
 */
const AdmissionForm = ({ textOf }: { textOf: TextOf }) => {
  const sections = useSections();
  return (
    <View>
      {admissionForm.map((section) =>
        section.isHeading ? (
          <Text key={section.name} role="heading" style={[textStyles.heading, styles.heading]}>
            {section.name.toUpperCase()}
          </Text>
        ) : (
          <FoldingSection key={section.name} title={section.name} {...sections(section.name)}>
            <SectionRows section={section} textOf={textOf} />
          </FoldingSection>
        ),
      )}
    </View>
  );
};

/**
 * Rows come first, then the section's own text, if it has a key. A section with a key alone is
 * thus one block of markup.
 */
const SectionRows = ({ section, textOf }: { section: FormSection; textOf: TextOf }) => (
  <>
    {section.rows?.map((row) => (
      <Row key={row.name} row={row} isBelow={section.isBelow} textOf={textOf} />
    ))}
    {section.key ? <Markup html={textOf(section.key)} /> : null}
  </>
);

type RowProps = { row: FormRow; isBelow?: boolean; textOf: TextOf };

/**
 * Calls itself for the children, each level indented by 16. `isBelow` is not handed on, so
 * children keep the default placing of their values.
 */
const Row = ({ row: { name, key, code, isHtml, children }, isBelow, textOf }: RowProps) => {
  // Never empty: a row without a key, or with an empty field, gets the placeholder.
  const value = textOf(key, code);
  // A row with children needs no "unknown" when it has no value of its own.
  const isSilent = !!children && isUnknown(value);
  return (
    <View style={styles.row}>
      <LabelledRow
        title={name}
        value={isSilent ? undefined : value}
        isHtml={isHtml}
        isBelow={isBelow}
      />
      {children ? (
        <View style={styles.children}>
          {children.map((child) => (
            <Row key={child.name} row={child} textOf={textOf} />
          ))}
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  heading: { marginBottom: 12, marginTop: 8 },
  row: { gap: 8 },
  children: { gap: 8, paddingLeft: 16 },
});
