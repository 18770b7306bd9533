import { useFocusEffect } from '@react-navigation/native';
import { type ComponentProps, useCallback } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '../../Image/Images';
import { Colors } from '../../utils/colors';
import { onBackPress } from '../../utils/onBackPress';
import { SearchBox } from './SearchBox';

/** Takes the place of the header while the doctor looks for something. A step back closes it. */
export const HeaderSearch = (search: ComponentProps<typeof SearchBox>) => {
  const { onClose } = search;
  useFocusEffect(useCallback(() => onBackPress(onClose), [onClose]));
  return (
    <View style={styles.bar}>
      <Image source={Images.GRAY_SEARCH} style={styles.picture} />
      <SearchBox {...search} />
    </View>
  );
};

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
