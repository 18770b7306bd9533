/*
 * Shows rows as a radio list in a dialog, for choosing a person, a method or a room. One generic
 * component does the work, and the three exported ones add only the dialog's label and the text of
 * a row. A tap hands the row to the caller and closes the dialog; the choice itself is kept by the
 * caller.
 */
import { FlatList, Pressable, StyleSheet, Text } from 'react-native';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { EmptyList } from '../../../../Components/lists/EmptyList';
import { Loaded, type Loading } from '../../../../Components/lists/Loaded';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import type { BookedPerson, BookedRoom, Method } from '../records';

type Props<Row> = {
  visible: boolean;
  onClose: () => void;
  listObject?: readonly Row[];
  /** Where the rows come from, when they have to be loaded */
  query?: Loading<readonly Row[]>;
  /** The chosen row */
  object?: Row;
  setObject: (row: Row) => void;
};

/**
 * Kept apart from Props because the exported components supply these two themselves.
 */
type ModalPickProps<Row> = Props<Row> & { label: string; textOf: (row: Row) => string };

/**
 * Rows need an id, as it serves as list key and marks the chosen row; a reloaded copy of the same
 * row therefore stays marked. A given listObject wins over the rows of the query. The query's
 * loading state appears only while the list is empty, and without a query an empty list shows
 * nothing.
 */
const ModalPick = <Row extends { id: number }>({
  visible,
  onClose,
  query,
  listObject = query?.data ?? [],
  object,
  setObject,
  label,
  textOf,
}: ModalPickProps<Row>) => (
  <DialogBox
    visible={visible}
    onClose={onClose}
    label={label}
    role="radiogroup"
    ownScroll
    style={styles.box}
  >
    <FlatList
      data={listObject}
      keyExtractor={({ id }) => String(id)}
      ListEmptyComponent={
        query ? (
          <Loaded isPart query={query}>
            {() => <EmptyList />}
          </Loaded>
        ) : undefined
      }
      renderItem={({ item }) => (
        <Pressable
          role="radio"
          aria-checked={item.id === object?.id}
          onPress={() => {
            // Also called when the row is already the chosen one.
            setObject(item);
            onClose();
          }}
          style={[styles.row, item.id === object?.id && styles.chosen]}
        >
          <Text style={styles.text}>{textOf(item)}</Text>
        </Pressable>
      )}
    />
  </DialogBox>
);

const personText = ({ name, phone, parent_type }: BookedPerson) => {
  // An empty phone counts as missing, so parent_type takes its place; with neither, the name
  // stands alone, without a dash.
  const detail = phone || parent_type;
  return detail ? `${name} - ${detail}` : name;
};

export const ModalPickPerson = (props: Props<BookedPerson>) => {
  const t = useText();
  const label = t('AppointmentCreate.createAppointmentWith');
  return <ModalPick {...props} label={label} textOf={personText} />;
};

export const ModalPickMethod = (props: Props<Method>) => {
  const t = useText();
  const label = t('AppointmentCreate.selectMethod');
  // A method's label is a translation key, unlike the names of persons and rooms.
  return <ModalPick {...props} label={label} textOf={(method) => t(method.label)} />;
};

export const ModalPickRoom = (props: Props<BookedRoom>) => {
  const t = useText();
  const label = t('AppointmentCreate.selectConsultingRoom');
  return <ModalPick {...props} label={label} textOf={({ name }) => name} />;
};

const styles = StyleSheet.create({
  box: { padding: 0 },
  row: {
    borderBottomColor: '#DFDEDE',
    borderBottomWidth: StyleSheet.hairlineWidth,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  chosen: { backgroundColor: Colors.primary_50 },
  text: { ...textStyles.text, color: '#2C476C' },
});
