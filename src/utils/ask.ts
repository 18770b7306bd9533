import type { AlertButton } from 'react-native';
import { alert } from './alert';

type Answer<Value> = Pick<AlertButton, 'style'> & { text: string; value: Value };

/**
 * Asks the doctor and resolves with the value of his answer. Leaving the question without one
 * counts as the answer in the style `cancel`; a question that has none can't be left.
 */
export const ask = <Value>(title: string, question: string, answers: Answer<Value>[]) =>
  new Promise<Value>((resolve) => {
    alert(
      title,
      question,
      answers.map(({ value, ...button }) => ({ ...button, onPress: () => resolve(value) })),
      answers.some(({ style }) => style === 'cancel') ? undefined : { cancelable: false },
    );
  });
