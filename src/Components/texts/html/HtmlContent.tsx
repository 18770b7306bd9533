import RenderHtml, { type CustomRendererProps, type TBlock } from '@native-html/render';
import { useMemo } from 'react';
import { Linking, ScrollView, StyleSheet } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { isWebAddress } from '../../../utils/isWebAddress';
import { windowWidth } from '../../../utils/window';
import type { HtmlViewProps } from '../HtmlView';
import { readableScripts } from './readableScripts';

/** Of which nothing is to be seen, and nothing runs */
const ignored = ['script', 'style', 'iframe', 'object', 'embed', 'form', 'input', 'button', 'svg'];

const CELL = 132;
const heading = { fontFamily: FontPicker.bold, fontWeight: 'normal' } as const;
const cell = {
  borderColor: '#E4E7EC',
  borderWidth: StyleSheet.hairlineWidth,
  padding: 8,
  width: CELL,
} as const;

const looks = {
  a: { color: Colors.blue_5 },
  b: heading,
  strong: heading,
  p: { marginVertical: 4 },
  h1: { ...heading, fontSize: 20, marginVertical: 10 },
  h2: { ...heading, fontSize: 18, marginVertical: 10 },
  h3: { ...heading, fontSize: 16, marginVertical: 8 },
  h4: { ...heading, fontSize: 15, marginVertical: 8 },
  tr: { flexDirection: 'row' },
  td: cell,
  th: { ...cell, ...heading, backgroundColor: '#F2F4F7' },
} as const;

const base = { color: Colors.black, fontFamily: FontPicker.normal, fontSize: 15, lineHeight: 22 };
const fonts = [...Object.values(FontPicker.Inter), FontPicker.normal, FontPicker.bold];

/** Wide tables scroll by themselves. */
const Table = ({ TDefaultRenderer, ...props }: CustomRendererProps<TBlock>) => (
  <ScrollView horizontal>
    <TDefaultRenderer {...props} />
  </ScrollView>
);

const renderers = { table: Table };

/** Drawn as the phone's own texts and pictures */
export default function HtmlContent({ html, width, style, onLink }: HtmlViewProps) {
  const source = useMemo(() => ({ html: readableScripts(html) }), [html]);
  const follow = useMemo(
    () => ({
      a: {
        onPress: (_: unknown, address: string) => {
          if (onLink) onLink(address);
          else if (isWebAddress(address)) void Linking.openURL(address).catch(() => {});
        },
      },
    }),
    [onLink],
  );
  const looksOfAll = useMemo(() => ({ ...base, ...style }), [style]);
  return (
    <RenderHtml
      source={source}
      contentWidth={width ?? windowWidth - 32}
      baseStyle={looksOfAll}
      systemFonts={fonts}
      tagsStyles={looks}
      ignoredDomTags={ignored}
      renderers={renderers}
      renderersProps={follow}
      defaultTextProps={{ selectable: true }}
    />
  );
}
