import type { Token } from 'markdown-it';
import type { ReactNode } from 'react';
import { Text, type TextStyle } from 'react-native';
import type { ChatUser } from '../../platform/chat/records';
import { FontPicker } from '../../utils/FontPicker';
import { askToOpen } from '../../utils/files/askToOpen';
import { linkAddress } from '../../utils/linkAddress';
import { colors } from '../base/theme';
import { splitAtMentions } from '../texts/mentions';
import { beginningOf, parseText } from './parseText';

const styles: Record<string, TextStyle> = {
  strong_open: { fontFamily: FontPicker.Inter.bold },
  em_open: { fontStyle: 'italic' },
  s_open: { textDecorationLine: 'line-through' },
  link_open: { color: colors.accent_blue, textDecorationLine: 'underline' },
  mention: { color: colors.accent_blue, fontFamily: FontPicker.Inter.bold },
};

type Surroundings = {
  mentioned?: ChatUser[];
  /** Of the message. A link that didn't know it would open under a finger that rests on it. */
  onLongPress?: () => void;
};

const linkOf = (token: Token, words: Token[], { onLongPress }: Surroundings) => {
  const address = linkAddress(String(token.attrGet('href'))) ?? '';
  const text = words.map(({ content }) => content).join('');
  return { role: 'link' as const, onPress: () => askToOpen(address, text), onLongPress };
};

const withMentions = (text: string, users?: ChatUser[]) => {
  const parts = splitAtMentions(text, users);
  if (parts.length === 1) return text;
  return parts.map((part, index) =>
    index % 2 === 0 ? (
      part
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: a text has no other order
      <Text key={index} style={styles.mention}>
        {part}
      </Text>
    ),
  );
};

const inline = (tokens: Token[], around: Surroundings): ReactNode[] => {
  const nodes: ReactNode[] = [];
  for (let index = 0; index < tokens.length; index++) {
    const token = tokens[index] as Token;
    if (token.nesting === 1) {
      let depth = 1;
      let end = index;
      while (depth > 0 && ++end < tokens.length) depth += tokens[end]?.nesting ?? 0;
      const inner = tokens.slice(index + 1, end);
      nodes.push(
        <Text
          key={index}
          style={styles[token.type]}
          {...(token.type === 'link_open' && linkOf(token, inner, around))}
        >
          {inline(inner, around)}
        </Text>,
      );
      index = end;
    } else nodes.push(withMentions(token.content, around.mentioned));
  }
  return nodes;
};

/** The text of a message with its emphasis, links and named colleagues, to stand inside a `Text`. */
export const markdown = (text: string, around: Surroundings = {}): ReactNode => {
  const tokens = parseText(text);
  return tokens ? inline(tokens, around) : text;
};

/** The same in brief, where only the whole can be pressed: nothing but struck-out words stands out. */
export const brief = (text: string, length?: number): ReactNode[] =>
  beginningOf(text, length, '...').map(({ text: words, isStruck }, index) =>
    isStruck ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: a text has no other order
      <Text key={index} style={styles.s_open}>
        {words}
      </Text>
    ) : (
      words
    ),
  );
