/*
 * Parses HTML into a tree and draws it natively in steps. HtmlContent sets up the engine: the
 * styles, plus visitors that tame elements and texts during parsing. Pieces takes that engine from
 * the provider above it and has the tree cut into pieces, each with a starting turn and a number
 * of turns. A timer raises one turn count, which decides what pieces are mounted and, through the
 * Turns context, how much of a table is drawn.
 */
import {
  HTMLContentModel,
  HTMLElementModel,
  type MixedStyleDeclaration,
  RenderHTMLConfigProvider,
  RenderHTMLSource,
  TRenderEngineProvider,
  useAmbientTRenderEngine,
} from '@native-html/render';
import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { askToOpen } from '../../../utils/files/askToOpen';
import { withLines } from '../../../utils/html';
import { isWebAddress } from '../../../utils/isWebAddress';
import { normalize } from '../../../utils/normalize';
import { windowWidth } from '../../../utils/window';
import { TextButton } from '../../buttons/TextButton';
import type { HtmlViewProps } from '../HtmlView';
import { HtmlPicture } from './HtmlPicture';
import { HtmlTable } from './HtmlTable';
import { piecesOf, Turns } from './htmlPieces';
import { ordinaryText } from './ordinaryText';
import { freeLines, ignoredTags, tame } from './tameHtml';

/**
 * The family itself is the bold one; "normal" takes back the weight that the renderer gives such
 * tags by itself.
 */
const strong = { fontFamily: FontPicker.bold, fontWeight: 'normal' } as const;
const title = (fontSize: number, marginTop: number) => ({
  ...strong,
  fontSize: normalize(fontSize),
  lineHeight: normalize(fontSize * 1.35),
  marginBottom: 8,
  marginTop,
});

const tags: Record<string, MixedStyleDeclaration> = {
  a: { color: Colors.blue_5 },
  b: strong,
  strong,
  p: { marginVertical: 4 },
  h1: title(20, 16),
  h2: title(18, 16),
  h3: title(16, 12),
  h4: title(15, 8),
  h5: title(15, 8),
  h6: title(15, 8),
  blockquote: { marginHorizontal: 12, marginVertical: 8 },
  td: { flexGrow: 1, padding: 8 },
  th: { ...strong, flexGrow: 1, padding: 8, textAlign: 'left' },
  caption: { ...strong, marginBottom: 6, textAlign: 'left' },
};

/**
 * tameHtml counts a caption as a block too, and HtmlTable looks for this tag: the three must
 * agree.
 */
const models = {
  caption: HTMLElementModel.fromCustomModel({
    tagName: 'caption',
    contentModel: HTMLContentModel.block,
  }),
};

/**
 * The renderer applies only families listed here, so one that is newly used in a style has to be
 * added.
 */
const fonts = [...Object.values(FontPicker.Inter), FontPicker.normal, FontPicker.bold];
const renderers = { img: HtmlPicture, table: HtmlTable };
/** The renderer would let texts grow with the phone's own text size, out of their table's columns. */
const texts = { allowFontScaling: false, selectable: true };

/** In turns: more than a colleague's longest text needs, and as much as a phone can bear */
const MOST = 40;

type PiecesProps = { html: string; width: number; isCut: boolean; isOfColleague: boolean };

/** The beginning stands at once; the rest follows while the doctor reads. */
const Pieces = ({ html, width, isCut, isOfColleague }: PiecesProps) => {
  const engine = useAmbientTRenderEngine();
  // Cutting moves the parsed nodes into new documents, so each run needs a fresh parse. The empty
  // documents are the shells for the pieces.
  const pieces = useMemo(
    () => piecesOf(engine.parseDocument(withLines(html)), () => engine.parseDocument('')),
    [engine, html],
  );
  // Counts from 1. The key on Pieces starts it again for another text.
  const [turn, setTurn] = useState(1);
  const [available, setAvailable] = useState(width);
  const [most, setMost] = useState(isOfColleague ? MOST : Number.POSITIVE_INFINITY);
  const last = pieces.at(-1);
  // With a last piece of start 1 and 3 turns, all is drawn at turn 4. A text without pieces is
  // whole at once.
  const isWhole = !last || turn >= last.start + last.turns;
  // A cut text stays at turn 1. A colleague's pauses at 40 until the button raises the limit to
  // 80, which sets the timer going again.
  const isResting = isWhole || isCut || turn >= most;
  useEffect(() => {
    if (isResting) return;
    // Each turn sets the timer for the next only after it has been rendered, so slow drawing
    // delays turns instead of piling them up.
    const timer = setTimeout(() => setTurn(turn + 1), 16);
    return () => clearTimeout(timer);
  }, [turn, isResting]);

  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        // In the browser a screen below another one has no width.
        if (layout.width > 0) setAvailable(Math.min(layout.width, width));
      }}
    >
      {pieces.map(({ dom, start, turns }) =>
        start < turn ? (
          <Turns key={start} value={Math.min(turn - start, turns)}>
            <RenderHTMLSource source={{ dom }} contentWidth={available} />
          </Turns>
        ) : null,
      )}
      {isResting && !isWhole && !isCut ? (
        <TextButton tx="common.seeMore" onPress={() => setMost(most + MOST)} />
      ) : null}
    </View>
  );
};

/** Drawn as the phone's own texts and pictures */
export default function HtmlContent(props: HtmlViewProps) {
  const {
    html,
    width = windowWidth - 32,
    style,
    looks,
    isPlain = false,
    isOfColleague = false,
    isCut = false,
    onLink,
  } = props;
  // Only whether there is a handler matters to the visitors: a caller's new function on each
  // render must not change them.
  const followsAll = !!onLink;
  const visitors = useMemo(
    () => ({
      onElement: tame({ followsAll, isPlain, isOfColleague }),
      onDocument: freeLines,
    }),
    [followsAll, isPlain, isOfColleague],
  );
  const links = useMemo(
    () => ({
      a: {
        // Takes the address as written, not the one that the renderer has resolved. The title
        // holds the link's own words, put there by tameLink. Without onLink, anything but a web
        // address does nothing.
        onPress: (_: unknown, _address: string, { href = '', title }: Record<string, string>) => {
          if (onLink) onLink(href);
          else if (isWebAddress(href)) askToOpen(href, isOfColleague ? title : href);
        },
      },
    }),
    [onLink, isOfColleague],
  );
  const baseStyle = useMemo(() => ({ ...ordinaryText, ...style }), [style]);
  // A tag in looks replaces the whole entry above: a "p" with only a colour loses its vertical
  // margins.
  const tagsStyles = useMemo(() => ({ ...tags, ...looks?.tags }), [looks]);

  return (
    <TRenderEngineProvider
      baseStyle={baseStyle}
      systemFonts={fonts}
      tagsStyles={tagsStyles}
      classesStyles={looks?.classes}
      idsStyles={looks?.ids}
      customHTMLElementModels={models}
      ignoredDomTags={ignoredTags}
      domVisitors={visitors}
    >
      <RenderHTMLConfigProvider
        renderers={renderers}
        renderersProps={links}
        defaultTextProps={texts}
      >
        <Pieces
          key={html}
          html={html ?? ''}
          width={width}
          isCut={isCut}
          isOfColleague={isOfColleague}
        />
      </RenderHTMLConfigProvider>
    </TRenderEngineProvider>
  );
}
