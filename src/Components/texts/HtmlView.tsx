import type { MixedStyleDeclaration } from '@native-html/render';
import { Component, lazy, type ReactNode, Suspense } from 'react';
import { Text, type TextStyle } from 'react-native';
import { stringToHTML } from '../../utils/text';
import { ordinaryText } from './html/ordinaryText';

const HtmlContent = lazy(() => import('./html/HtmlContent'));

type Looks = Record<string, MixedStyleDeclaration>;

export type HtmlViewProps = {
  html: string | null | undefined;
  /** Of the place it stands in, so that pictures fit */
  width?: number;
  /** Of ordinary text */
  style?: Pick<TextStyle, 'color' | 'fontFamily' | 'fontSize' | 'lineHeight'>;
  /** Of elements, by what the writer marks them with. Keep it the same between redraws. */
  looks?: { tags?: Looks; classes?: Looks; ids?: Looks };
  /** Only paragraphs, lists, links and emphasis: for short texts among others */
  isPlain?: boolean;
  /** In place of opening web pages. Gets the address as it is written; links to places in the app's own content work only so. */
  onLink?: (address: string) => void;
};

const MARKUP = /<[a-z!/]|&[a-z#]/i;
const HIDDEN = /<(script|style)\b[\s\S]*?(<\/\1\s*>|$)/gi;

const PlainText = ({ text, style }: Pick<HtmlViewProps, 'style'> & { text: string }) => (
  <Text selectable style={[ordinaryText, style]}>
    {text.trim()}
  </Text>
);

/** What can't be drawn, or whose drawing tools can't be loaded, is still to be read. */
class ReadableAnyway extends Component<
  Pick<HtmlViewProps, 'style'> & { html: string; children: ReactNode }
> {
  override state = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  override render() {
    const { html, style, children } = this.props;
    if (!this.state.isBroken) return children;
    return <PlainText text={stringToHTML(html.replace(HIDDEN, ''))} style={style} />;
  }
}

/** HTML from outside: texts, lists, tables and pictures. Nothing in it runs. */
export const HtmlView = (props: HtmlViewProps) => {
  const { html, style } = props;
  if (!html) return null;
  // Most texts that may hold HTML hold none: they needn't wait for the drawing tools.
  if (!MARKUP.test(html)) return <PlainText text={html} style={style} />;
  return (
    <ReadableAnyway key={html} html={html} style={style}>
      <Suspense fallback={null}>
        <HtmlContent {...props} />
      </Suspense>
    </ReadableAnyway>
  );
};
