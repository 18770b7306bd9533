/*
 * Draws one entry of a catalogue, in one of two forms. An entry without children is a plain row
 * that hands its target to the given opener; one with children unfolds them below itself and
 * remembers that in its own state, so several entries can be unfolded at once.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '../../../../Image/Images';
import { IconRow } from '../../parts/IconRow';
import type { CatalogueEntry } from '../records';
import type { useDocumentOpener } from '../useDocumentOpener';

type Props = { entry: CatalogueEntry; open: ReturnType<typeof useDocumentOpener>['open'] };

export const CatalogueRow = ({ entry: { name, target, children }, open }: Props) => {
  const [isExpanded, setExpanded] = useState(false);
  // An empty list of children is truthy and still gives a row that unfolds. A plain row without a
  // target gets no onPress at all, rather than one that does nothing.
  if (!children)
    return (
      <IconRow
        icon={Images.fileType_folder}
        title={name}
        onPress={target && (() => open(target))}
      />
    );
  return (
    <>
      <IconRow
        icon={Images.fileType_folder}
        title={name}
        isExpanded={isExpanded}
        onPress={() => setExpanded(!isExpanded)}
        right={<Image source={Images.DOWN} style={[styles.arrow, isExpanded && styles.turned]} />}
      />
      {isExpanded ? (
        <View style={styles.children}>
          {children.map((child) => (
            <IconRow
              key={child.name}
              icon={child.isFolder ? Images.fileType_folder : Images.fileType_word}
              title={child.name}
            />
          ))}
        </View>
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  arrow: { height: 16, resizeMode: 'contain', width: 16 },
  turned: { transform: [{ rotate: '180deg' }] },
  children: { paddingLeft: 40 },
});
