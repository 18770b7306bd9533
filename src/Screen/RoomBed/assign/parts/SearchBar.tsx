/*
 * Draws the labelled search field above the patient list; it has no state of its own and reports
 * each change to its parent.
 */
import { StyleSheet, View } from 'react-native';
import { FieldLabel } from '../../../../Components/forms/FieldLabel';
import { InputField } from '../../../../Components/forms/InputField';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';

type Props = { keyword: string; onTextChange: (text: string) => void };

export const SearchBar = ({ keyword, onTextChange }: Props) => {
  const t = useText();
  // Correction is off because it could turn a rare name into a common word. The clear button is
  // shown on iOS only.
  return (
    <View style={styles.bar}>
      <FieldLabel tx="RoomBedScreen.choosePatient" />
      <InputField
        label={t('RoomBedScreen.choosePatientPlaceHolder')}
        icon={Images.GRAY_SEARCH}
        value={keyword}
        onChangeText={onTextChange}
        clearButtonMode="while-editing"
        autoCorrect={false}
      />
    </View>
  );
};

const styles = StyleSheet.create({ bar: { padding: 16, paddingBottom: 12 } });
