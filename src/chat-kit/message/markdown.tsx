import MarkdownIt, { type Token } from 'markdown-it';
import type { ReactNode } from 'react';
import { Linking, Text, type TextStyle } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';

/**
 * Emphasis and links only. Doctors write "> 180 mmHg", "- 5 ml" and "+++": as quotes, lists or rules
 * these would lose the signs that matter.
 */
const parser = new MarkdownIt('zero', { linkify: true, breaks: true }).enable([
  'newline',
  'emphasis',
  'strikethrough',
  'link',
  'linkify',
]);

const isInWord = (text: string, start: number, end: number) =>
  /^[\p{L}\p{N}]{2}$/u.test(`${text[start - 1] ?? ' '}${text[end] ?? ' '}`);

// "2*3*5 ml" is a product.
parser.inline.ruler.before('emphasis', 'product', (state, silent) => {
  const { src, pos } = state;
  let end = pos;
  while (src[end] === '*') end += 1;
  if (end === pos || !isInWord(src, pos, end)) return false;
  if (!silent) state.pending += src.slice(pos, end);
  state.pos = end;
  return true;
});

/** A text beyond this length is shown as it is. */
const LONGEST = 10_000;

const styles: Record<string, TextStyle> = {
  strong_open: { fontFamily: FontPicker.Inter.bold },
  em_open: { fontStyle: 'italic' },
  s_open: { textDecorationLine: 'line-through' },
  link_open: { textDecorationLine: 'underline' },
};

const canOpen = (address: string) => /^(https?|mailto|tel):/i.test(address);

/** Links come from others, so only pages, mails and numbers open. */
const linkOf = (token: Token) => {
  const address = String(token.attrGet('href') ?? '');
  if (!canOpen(address)) return {};
  return { role: 'link' as const, onPress: () => void Linking.openURL(address).catch(() => {}) };
};

const inline = (tokens: Token[]): ReactNode[] => {
  const nodes: ReactNode[] = [];
  for (let index = 0; index < tokens.length; index++) {
    const token = tokens[index] as Token;
    if (token.nesting === 1) {
      let depth = 1;
      let end = index;
      while (depth > 0 && ++end < tokens.length) depth += tokens[end]?.nesting ?? 0;
      nodes.push(
        <Text
          key={index}
          style={styles[token.type]}
          {...(token.type === 'link_open' && linkOf(token))}
        >
          {inline(tokens.slice(index + 1, end))}
        </Text>,
      );
      index = end;
    } else if (token.type === 'softbreak' || token.type === 'hardbreak') nodes.push('\n');
    else nodes.push(token.content);
  }
  return nodes;
};

/** The text of a message with its emphasis and links, to stand inside a `Text`. */
export const markdown = (text: string): ReactNode =>
  text.length > LONGEST ? text : inline(parser.parseInline(text, {})[0]?.children ?? []);
