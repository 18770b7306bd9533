/*
 * Collects the credentials of a chat account and signs in with them. The table of labels drives
 * the form: its keys give the inputs, their order and the check for empty fields. The typed values
 * and the names of fields found empty are held in state; a press on the button fills the second,
 * and typing in a field takes that field out again.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { FormScroll } from '../../../Components/forms/FormScroll';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { useAppContext } from '../../../navigation/AppContext';
import { alert } from '../../../utils/alert';
import { ScreenHeader } from '../parts/ScreenHeader';
import { ChatVersion } from './ChatVersion';
import { LabeledTextInput } from './LabeledTextInput';

const labels = {
  apiKey: 'Chat API Key',
  userId: 'User ID',
  userToken: 'User Token',
  userName: 'Username (optional)',
};

type Field = keyof typeof labels;
/**
 * Object.keys is typed as string[], hence the cast. A key added to the labels needs a starting
 * value in the login state as well.
 */
const fields = Object.keys(labels) as Field[];

/** For developers: signs in to the chat as anybody whose token one has. */
export default function AdvancedUserSelectorScreen() {
  const { loginUser } = useAppContext();
  const [login, setLogin] = useState({ apiKey: '', userId: '', userToken: '', userName: '' });
  const [missing, setMissing] = useState<Field[]>([]);

  // Makes the handler for one field. Any edit removes the error mark, even one that empties the
  // field; the check runs again at the next press.
  const change = (field: Field) => (text: string) => {
    setLogin({ ...login, [field]: text });
    setMissing(missing.filter((name) => name !== field));
  };

  const logIn = async () => {
    // The user name may stay empty. With only the user ID typed, this gives apiKey and userToken.
    const empty = fields.filter((field) => field !== 'userName' && !login[field]);
    // Set before the early return and also when nothing is empty, so that marks from an earlier
    // press disappear.
    setMissing(empty);
    if (empty.length > 0) return;
    try {
      // The await keeps a rejected login inside this try; without it the catch below would miss
      // the failure.
      await loginUser?.(login);
    } catch {
      alert('Login resulted in error. Please make sure you have entered valid credentials');
    }
  };

  return (
    <ScreenFrame>
      <ScreenHeader titleText="Advanced Options" />
      <FormScroll contentStyle={styles.form}>
        {fields.map((field) => (
          <LabeledTextInput
            key={field}
            label={labels[field]}
            value={login[field]}
            onChangeText={change(field)}
            error={missing.includes(field)}
          />
        ))}
        <Pressable
          role="button"
          onPress={logIn}
          style={[styles.button, { backgroundColor: colors.accent_blue }]}
        >
          <Text style={styles.buttonText}>Login</Text>
        </Pressable>
      </FormScroll>
      <ChatVersion />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  form: { gap: 8, padding: 16 },
  button: {
    alignItems: 'center',
    borderRadius: 26,
    height: 52,
    justifyContent: 'center',
    marginTop: 8,
  },
  buttonText: { ...chatTexts.strong, color: colors.white },
});
