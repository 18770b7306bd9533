/*
 * Lays out one citation of a topic as labelled lines, from its reference label and title down to
 * its PMID. CitationBlock picks the fields out of the record. CitationLine decides whether a field
 * shows at all, and whether it is selectable text or a link. A linked line opens the WebViewer
 * screen at the address that articleAddress builds from its identifier.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { UtdCitation } from '../../../api/records/clinicalReference';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { articleAddress } from '../records';

type Line = { label: string; text?: string; article?: string };

const CitationLine = ({ label, text, article }: Line) => {
  const { navigate } = useOwnScreen();

  // A missing or empty field leaves no gap, so the block can list its lines without checking them.
  // The return has to stay below the hook, which must run on every render.
  if (!text) return null;
  const open = (identifier: string) =>
    navigate('WebViewer', { canOpenWeb: true, title: text, url: articleAddress(identifier) });
  return (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      {article ? (
        <Touchable role="link" onPress={() => open(article)} style={[styles.value, styles.reach]}>
          <Text style={[styles.text, styles.link]}>{text}</Text>
        </Touchable>
      ) : (
        <Text selectable style={[styles.value, styles.text]}>
          {text}
        </Text>
      )}
    </View>
  );
};

/** An article with its abstract, in the order that doctors know from the library. */
export const CitationBlock = ({ citation }: { citation: UtdCitation }) => {
  const { links, abstractInfo, abstractTexts } = citation;
  const reference = links?.[0]?.label;
  // The first line shows the reference label but opens by the PMID: label "Ref A" with pmid "123"
  // reads "Ref A" and opens the address ending in "123/". Without a PMID the label itself becomes
  // the identifier.
  const pmid = abstractInfo?.pmid;
  return (
    <View style={styles.block}>
      <CitationLine label="1" text={reference} article={pmid || reference} />
      <CitationLine label="TI" text={abstractInfo?.title} />
      <CitationLine label="AU" text={abstractInfo?.authors} />
      <CitationLine label="SO" text={abstractInfo?.source} />
      <CitationLine label="" text={abstractTexts?.[0]?.text} />
      <CitationLine label="AD" text={abstractInfo?.affiliation} />
      <CitationLine label="PMID" text={pmid} article={pmid} />
    </View>
  );
};

/**
 * The label column keeps its 18% even when the label is empty, so the abstract lines up with the
 * other values.
 */
const styles = StyleSheet.create({
  block: { borderTopColor: Colors.black, borderTopWidth: 1, gap: 8, paddingVertical: 12 },
  line: { flexDirection: 'row' },
  label: { ...textStyles.heading, width: '18%' },
  value: { flex: 1 },
  reach: { minHeight: 32 },
  text: { ...textStyles.reading, color: Colors.gray_500 },
  link: { color: Colors.blue_595 },
});
