import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ButtonPair } from '../../../../Components/buttons/ButtonPair';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { ChoiceChip } from '../../../../Components/forms/ChoiceChip';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { everyday, type SpanName, spans } from '../filter';

type Props = { chosen: SpanName; onApply: (span: SpanName) => void; onClose: () => void };

const names = Object.keys(spans) as SpanName[];

/** Of which days the ward is shown. */
export const TimeFilterSheet = ({ chosen, onApply, onClose }: Props) => {
  const t = useText();
  const [pending, setPending] = useState(chosen);
  return (
    <BottomSheet visible hasTitle onClose={onClose} label="Bộ lọc tìm kiếm" style={styles.sheet}>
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
      />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { gap: 16, paddingHorizontal: 16 },
  row: { flexDirection: 'row', gap: 8 },
  chip: { borderRadius: 22, flex: 1 },
});
