/*
 * Draws message HTML as native text: the parser turns it into lines of spans, each line becomes a
 * Text, and each span a nested Text with its own look. Taps on links go to the shared link
 * handler, and long presses are handed back to the owner of the message.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import { onLinking } from '../onLinking';
import { parseHtml, type Span } from '../parseHtml';

type Touches = { onLongPress: () => void };

/**
 * Only links take touches. They would otherwise swallow a long press meant for the message, so
 * they pass it on themselves; plain spans leave touches to whatever surrounds them.
 */
const Part = ({ text, isBold, isItalic, isStruck, link, onLongPress }: Span & Touches) => (
  <Text
    role={link ? 'link' : undefined}
    onPress={link ? () => onLinking(link, text) : undefined}
    onLongPress={link ? onLongPress : undefined}
    style={[
      isBold && styles.bold,
      isItalic && styles.italic,
      !!link && styles.link,
      isStruck && styles.struck,
    ]}
  >
    {text}
  </Text>
);

/** A formatted text that somebody else has written; nothing in it runs or loads by itself. */
export const HtmlText = ({ html, onLongPress }: Touches & { html: string }) => {
  // Parsing goes through the whole text, so it is repeated only when the html changes.
  const lines = useMemo(() => parseHtml(html), [html]);
  return (
    <View>
      {lines.map((spans, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a text don't move
        <Text key={line} style={textStyles.reading}>
          {spans.map((span, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: nor do their parts
            <Part key={index} {...span} onLongPress={onLongPress} />
          ))}
        </Text>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  bold: { fontFamily: FontPicker.bold },
  italic: { fontStyle: 'italic' },
  link: { color: Colors.blue_primary, textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
});
