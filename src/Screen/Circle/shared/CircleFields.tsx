/*
 * Two text inputs for a circle's name and description, with no state of their own. The values come
 * in from the caller, and what is typed goes back out through `onChange`, so a field shows new
 * text only once the caller has passed it down again.
 */
import { View } from 'react-native';
import type { CircleBody } from '../../../api/records/circles';
import { TextInputMultiline, TextInputSingle } from '../../../Components/forms/FormTextInput';
import { useText } from '../../../i18n/useText';

/**
 * `onChange` gets just the field that was edited, such as `{ name: 'A' }`, so the caller has to
 * merge it into its values rather than replace them.
 */
type Props = { values: CircleBody; onChange: (change: Partial<CircleBody>) => void };

/** What a circle is called and what it is about */
export const CircleFields = ({ values: { name, description }, onChange }: Props) => {
  const t = useText();
  return (
    <View>
      <TextInputSingle
        require
        title={t('AddCircle.circleName')}
        placeHolder={t('AddCircle.namePlaceholder')}
        value={name}
        onTextChange={(text) => onChange({ name: text })}
      />
      <TextInputMultiline
        title={t('AddCircle.description')}
        placeHolder={t('AddCircle.descriptionPlaceholder')}
        value={description}
        onTextChange={(text) => onChange({ description: text })}
      />
    </View>
  );
};
