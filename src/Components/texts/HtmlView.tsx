import type { MixedStyleDeclaration } from '@native-html/render';
import { Text, type TextStyle } from 'react-native';
import { plainTextOf } from '../../utils/text';
import { lazyPart } from '../frame/lazyPart';
import { ordinaryText } from './html/ordinaryText';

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
  /**
   * A colleague has written it: pictures from anywhere else are links to there, and of endless
   * elements more are drawn only when asked for.
   */
  isOfColleague?: boolean;
  /** What stands there by now fills its place: no more is drawn. */
  isCut?: boolean;
  /** In place of opening web pages. Gets the address as it is written; links to places in the app's own content work only so. */
  onLink?: (address: string) => void;
};

const MARKUP = /<[a-z!/]|&[a-z#]/i;

const PlainText = ({ text, style }: Pick<HtmlViewProps, 'style'> & { text: string }) => (
  <Text selectable style={[ordinaryText, style]}>
    {text.trim()}
  </Text>
);

/** Plain text for HTML that can't be rendered, or whose renderer isn't loaded yet. */
const Unformatted = ({ html, style }: HtmlViewProps) => (
  <PlainText text={plainTextOf(html)} style={style} />
);

export const HtmlContent = lazyPart<HtmlViewProps>(
  () => import('./html/HtmlContent'),
  Unformatted,
  Unformatted,
);

/** HTML from outside: texts, lists, tables and pictures. Nothing in it runs. */
export const HtmlView = (props: HtmlViewProps) => {
  const { html, style } = props;
  if (!html) return null;
  // Most texts that may hold HTML hold none, and needn't wait for the renderer to load.
  if (!MARKUP.test(html)) return <PlainText text={html} style={style} />;
  return <HtmlContent key={html} {...props} />;
};
