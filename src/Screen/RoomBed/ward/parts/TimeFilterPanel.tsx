/*
 * Lets the user pick a span in a side panel as a draft, which reaches the caller through `onApply`
 * when the main button is pressed.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ButtonPair } from '../../../../Components/buttons/ButtonPair';
import { SidePanel } from '../../../../Components/dialogs/SidePanel';
import { ChoiceChip } from '../../../../Components/forms/ChoiceChip';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { everyday, type SpanName, spans } from '../records';

type Props = { chosen: SpanName; onApply: (span: SpanName) => void; onClose: () => void };

/**
 * `Object.keys` is typed as plain strings, hence the cast. The chips keep the order in which
 * `spans` declares its keys: today, week, month.
 */
const names = Object.keys(spans) as SpanName[];

/** Of which days the ward is shown. */
export const TimeFilterPanel = ({ chosen, onApply, onClose }: Props) => {
  const t = useText();
  // `chosen` is read at the first render; a later change of the prop doesn't move the draft.
  // Closing the panel reports nothing.
  const [pending, setPending] = useState(chosen);
  // The lesser button puts the draft back to the default span and still needs the main one to take
  // effect.
  return (
    <SidePanel onClose={onClose} title="Bộ lọc tìm kiếm">
      <Text style={textStyles.quiet}>Lọc theo thời gian</Text>
      <View role="radiogroup" style={styles.row}>
        {names.map((name) => (
          <ChoiceChip
            key={name}
            text={t(spans[name])}
            isChosen={name === pending}
            onChoose={() => setPending(name)}
            style={styles.chip}
          />
        ))}
      </View>
      <ButtonPair
        lesser={{ text: 'Thiết lập lại', onPress: () => setPending(everyday.span) }}
        main={{ text: 'Áp dụng', onPress: () => onApply(pending) }}
        style={styles.buttons}
      />
    </SidePanel>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { borderRadius: 22, flexGrow: 1 },
  buttons: { marginTop: 'auto' },
});
