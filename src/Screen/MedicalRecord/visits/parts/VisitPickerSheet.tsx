/*
 * Shows a patient's visits in a half-height sheet, as a paged list in which one can be picked. The
 * parent owns the pages, the choice and the visibility; a press only reports the visit, and the
 * mark moves when the parent passes a new `chosen`. When the visits are narrowed to some
 * consulting rooms, the names of these stand above the list. The rows form a radio group, so that
 * screen readers announce one choice among many.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Pages } from '../../../../api/pages';
import type { ConsultingRoom } from '../../../../api/records/appointments';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { PagedList } from '../../../../Components/lists/PagedList';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { TIME_AND_DAY } from '../../../../utils/timeFormats';
import { writtenTime } from '../../records';
import { type Visit, visitStates } from '../records';
import { sheetStyles } from './sheetStyles';

type Props = {
  visits: Pages<Visit>;
  /** The only ones whose visits are listed, unless there are none */
  rooms: ConsultingRoom[];
  /**
   * Left out while no visit is chosen; then no row is marked.
   */
  chosen?: Visit;
  visible: boolean;
  /**
   * Gets the whole visit, not just its id. The sheet doesn't close itself afterwards, so the
   * parent has to hide it if it should.
   */
  onPick: (visit: Visit) => void;
  onClose: () => void;
};

/**
 * Visits are compared by id, not by object, so the mark survives a reload that brings new objects
 * for the same visits.
 */
export const VisitPickerSheet = ({ visits, rooms, chosen, visible, onPick, onClose }: Props) => {
  const t = useText();
  return (
    <BottomSheet
      hasTitle
      visible={visible}
      onClose={onClose}
      label={t('health_record.visit')}
      ownScroll
      style={sheetStyles.half}
    >
      {rooms.length > 0 ? (
        <Text style={styles.rooms}>{rooms.map(({ name }) => name).join(', ')}</Text>
      ) : null}
      <View role="radiogroup" style={styles.list}>
        <PagedList
          pages={visits}
          renderRow={(visit) => (
            <VisitRow
              visit={visit}
              isChosen={visit.id === chosen?.id}
              onPress={() => onPick(visit)}
            />
          )}
        />
      </View>
    </BottomSheet>
  );
};

type RowProps = { visit: Visit; isChosen: boolean; onPress: () => void };

/**
 * Draws the choice in three ways that must agree: the colour, the radio picture and `aria-checked`
 * all come from `isChosen`.
 */
const VisitRow = ({ visit, isChosen, onPress }: RowProps) => {
  const t = useText();
  const { startTime, doctorName, reason, status } = visit;
  // The translated label may or may not end in a colon and spaces; the pattern turns "Doctor",
  // "Doctor:" and "Doctor: " alike into "Doctor:". An empty reason, a missing doctor or a state
  // without a name is filtered out, so no blank line is drawn.
  const details = [
    doctorName && `${t('health_record.doctor').replace(/:?\s*$/, ':')} ${doctorName}`,
    reason,
    visitStates[status],
  ].filter(Boolean);
  const color = isChosen ? Colors.blue_primary : Colors.black;
  return (
    <PressableRow role="radio" aria-checked={isChosen} onPress={onPress} style={sheetStyles.row}>
      <View style={styles.texts}>
        <Text style={[textStyles.strong, { color }]}>
          {t('health_record.examDate')}
          {writtenTime(startTime, TIME_AND_DAY)}
        </Text>
        {details.map((detail) => (
          <Text key={detail} style={[textStyles.text, { color }]}>
            {detail}
          </Text>
        ))}
      </View>
      <Image
        source={isChosen ? Images.radio_button_checked : Images.radio_button_unchecked}
        style={sheetStyles.mark}
      />
    </PressableRow>
  );
};

/**
 * `list` takes the height that the room names leave in the sheet, and `texts` pushes the radio
 * mark to the far edge.
 */
const styles = StyleSheet.create({
  rooms: { ...textStyles.quiet, paddingBottom: 8, paddingHorizontal: 16 },
  list: { flex: 1 },
  texts: { flex: 1, gap: 2 },
});
