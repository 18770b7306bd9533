import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { InputField } from '../../../Components/forms/InputField';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';

type Props = {
  hint: TextKey;
  text: string;
  onChange: (text: string) => void;
  children?: ReactNode;
};

/** Looks for something in the list below it. */
export const SearchRow = ({ hint, text, onChange, children }: Props) => {
  const t = useText();
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <InputField
          icon={Images.GRAY_SEARCH}
          label={t(hint)}
          value={text}
          onChangeText={onChange}
        />
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, padding: 16 },
  field: { flex: 1 },
});
