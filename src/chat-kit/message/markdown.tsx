import MarkdownIt, { type Token } from 'markdown-it';
import type { ReactNode } from 'react';
import { Linking, Text, type TextStyle } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';

/** What colleagues write in a hurry; headings, tables and pictures would only be accidents. */
const parser = new MarkdownIt({ linkify: true, breaks: true }).disable([
  'heading',
  'lheading',
  'hr',
  'table',
  'image',
  'reference',
  'code',
]);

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

const bullet = (token: Token) =>
  token.markup === '.' || token.markup === ')' ? `${token.info}. ` : '• ';

/** The text of a message with its emphasis, lists and links, to stand inside a `Text`. */
export const markdown = (text: string): ReactNode => {
  if (text.length > LONGEST) return text;
  const nodes: ReactNode[] = [];
  let start = '';
  for (const [index, token] of parser.parse(text, {}).entries()) {
    if (token.type === 'list_item_open') start = bullet(token);
    const isText = token.type === 'inline' || token.type === 'fence';
    if (!isText) continue;
    if (nodes.length > 0) nodes.push('\n');
    nodes.push(
      <Text key={index}>
        {start}
        {token.children ? inline(token.children) : token.content.trimEnd()}
      </Text>,
    );
    start = '';
  }
  return nodes;
};
