/*
 * Puts a magnifier picture before a `SearchBox` and hands it all props unchanged, so text and
 * closing remain with the caller.
 */
import type { ComponentProps } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '../../Image/Images';
import { Colors } from '../../utils/colors';
import { SearchBox } from './SearchBox';

/** Takes the place of the header while the doctor looks for something. */
export const HeaderSearch = (search: ComponentProps<typeof SearchBox>) => (
  <View style={styles.bar}>
    <Image source={Images.GRAY_SEARCH} style={styles.picture} />
    <SearchBox {...search} />
  </View>
);

/**
 * Height, gap and side padding equal those of `HeaderCustom`, so exchanging one for the other
 * moves nothing below.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: 8,
    height: 60,
    paddingHorizontal: 12,
  },
  picture: { height: 24, width: 24 },
});
