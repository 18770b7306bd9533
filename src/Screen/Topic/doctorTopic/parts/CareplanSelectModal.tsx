/*
 * Offers the patient's care plans as a radio group in a dialog. It holds no state: the caller owns
 * the visibility, the list and the chosen plan, and a press reports the plan and then asks to be
 * closed. An empty list shows a notice in place of the rows.
 */
import { FlatList, Image, Pressable, StyleSheet, Text } from 'react-native';
import type { PersonDisease } from '../../../../api/records/carePlans';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors, getColor } from '../../../../utils/colors';

type Props = {
  visible: boolean;
  onClose: () => void;
  CareplanList: PersonDisease[];
  /**
   * Despite its name this is the chosen plan itself, not a flag; undefined means that none is
   * chosen and no row is ticked.
   */
  isSelectedCareplan: PersonDisease | undefined;
  onSelectCareplan: (plan: PersonDisease) => void;
};

/** Asks which of the patient's care plans a topic belongs to. */
export const CareplanSelectModal = (props: Props) => {
  const { visible, onClose, CareplanList, isSelectedCareplan, onSelectCareplan } = props;
  const t = useText();
  return (
    <DialogBox
      visible={visible}
      onClose={onClose}
      label={t('TopicCreate.careplanPickHolder')}
      role="radiogroup"
      ownScroll
      style={styles.box}
    >
      <FlatList
        data={CareplanList}
        keyExtractor={({ id }) => String(id)}
        ListEmptyComponent={
          <TranslatedText tx="NewTopic.noCareplan" style={[textStyles.text, styles.empty]} />
        }
        renderItem={({ item, index }) => {
          // Compared by id rather than by object, so the tick survives a reload that delivers the
          // same plans as new objects.
          const isSelected = item.id === isSelectedCareplan?.id;
          return (
            <Pressable
              role="radio"
              aria-checked={isSelected}
              onPress={() => {
                // One press both chooses and closes; there is no separate confirmation. Pressing
                // the plan already chosen reports it again.
                onSelectCareplan(item);
                onClose();
              }}
              style={[styles.row, index < CareplanList.length - 1 && styles.line]}
            >
              <Text style={[textStyles.text, styles.name, isSelected && styles.selected]}>
                {item.diseases_name || t('common.noInformation')}
              </Text>
              {isSelected ? (
                <Image source={Images.TICK_BLUE_2} resizeMode="contain" style={styles.tick} />
              ) : null}
            </Pressable>
          );
        }}
      />
    </DialogBox>
  );
};

/**
 * The dividing line goes below each row but the last: of three plans, the first two get it. The
 * box drops its padding so that these lines reach its edges, and the rows bring their own.
 */
const styles = StyleSheet.create({
  box: { backgroundColor: getColor('main-bg-color'), padding: 0 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 52, padding: 16 },
  line: { borderBottomColor: '#DFDEDE', borderBottomWidth: 1 },
  name: { color: '#292929', flex: 1 },
  selected: { color: Colors.blue_primary },
  tick: { height: 20, width: 20 },
  empty: { color: '#777E90', padding: 16 },
});
