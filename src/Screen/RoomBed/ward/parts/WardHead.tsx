/*
 * Shows the total and two buttons that switch between list and beds. It keeps no state: the caller
 * owns `isGrid` and gets the wanted value through `onChange`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';

type Props = {
  /** Nothing while nobody knows */
  total?: number;
  /**
   * True marks the bed button as current, false the list button.
   */
  isGrid: boolean;
  /**
   * Gets the view that was pressed, not a toggle, so pressing the current button again reports the
   * same value.
   */
  onChange: (isGrid: boolean) => void;
};

/** How many patients the list holds, and whether it or the beds are shown. */
export const WardHead = ({ total, isGrid, onChange }: Props) => {
  const t = useText();
  // The dash stands for an unknown total alone: `??` lets 0 through, so an empty list shows '0'.
  return (
    <View style={styles.row}>
      <TranslatedText tx="RoomBedScreen.assigned" style={textStyles.text} />
      <Text style={styles.total}>{total ?? '–'}</Text>
      <View role="tablist" style={styles.buttons}>
        <IconButton
          icon={Images.DNS}
          label={t('RoomBedScreen.bedReservation')}
          isCurrent={!isGrid}
          onPress={() => onChange(false)}
          style={[styles.button, !isGrid && styles.current]}
        />
        <IconButton
          icon={Images.GRID_VIEW}
          label={t('RoomBedScreen.bedManagement')}
          isCurrent={isGrid}
          onPress={() => onChange(true)}
          style={[styles.button, isGrid && styles.current]}
        />
      </View>
    </View>
  );
};

/**
 * `total` takes the free width and thereby pushes the buttons to the right edge.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 6, padding: 16, paddingBottom: 12 },
  total: { ...textStyles.heading, color: Colors.blue_primary, flex: 1 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { borderRadius: 22, height: 44, width: 44 },
  current: { backgroundColor: Colors.primary_50 },
});
