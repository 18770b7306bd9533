/*
 * Renders texts after the first import has replaced Text and TextInput on react-native, and reads
 * the props that arrive.
 */
import './fixedTextSize';
import { render, screen } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';

test("texts keep their size whatever the phone's text size is", () => {
  render(
    <>
      <Text>label</Text>
      <Text allowFontScaling>page</Text>
      <TextInput placeholder="search" />
    </>,
  );
  expect(screen.getByText('label').props.allowFontScaling).toBe(false);
  // Props are spread after the default, so a text can still opt in.
  expect(screen.getByText('page').props.allowFontScaling).toBe(true);
  expect(screen.getByPlaceholderText('search').props.allowFontScaling).toBe(false);
  // Statics such as State must survive the replacement.
  expect(TextInput.State.currentlyFocusedInput()).toBeNull();
});
