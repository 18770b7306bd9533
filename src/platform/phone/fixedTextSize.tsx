import type { ComponentProps } from 'react';
import type { Text as PhoneText, TextInput as PhoneTextInput } from 'react-native';

// Not an import: that would give a copy, and the screens would keep the original.
const ReactNative = require('react-native');

const { Text, TextInput }: { Text: typeof PhoneText; TextInput: typeof PhoneTextInput } =
  ReactNative;

const FixedText = (props: ComponentProps<typeof Text>) => (
  <Text allowFontScaling={false} {...props} />
);

const FixedTextInput = (props: ComponentProps<typeof TextInput>) => (
  <TextInput allowFontScaling={false} {...props} />
);

/** The layouts count on their text sizes, so the phone's own text size leaves them alone. */
const replace = (name: string, component: object, original: object) =>
  Object.defineProperty(ReactNative, name, {
    value: Object.assign(component, original),
    configurable: true,
    enumerable: true,
  });

replace('Text', FixedText, Text);
replace('TextInput', FixedTextInput, TextInput);
