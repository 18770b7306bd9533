/*
 * A heading that folds open to show the shop's categories as chips. `useCategories` runs on each
 * render, open or closed, and `Loaded` hands its rows to the chips once the menu is open. A press
 * goes through `choose`, which reports to the parent or opens `SearchProduct`. The open state is
 * kept here, while the chosen category belongs to the parent and comes back as `category`.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { EcomCategory } from '../../../../api/records/market';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Loaded } from '../../../../Components/lists/Loaded';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { useCategories } from '../queries';

type Id = EcomCategory['id'];

type Props = {
  category?: Id;
  /** Makes the chips a filter; without it each opens its products on a screen of their own. */
  setCategory?: (id?: Id) => void;
};

export const CategoryMenu = ({ category, setCategory }: Props) => {
  const { navigate } = useOwnScreen();
  const [isOpen, setOpen] = useState(false);
  const query = useCategories();

  // Pressing the marked chip again clears the filter: with category 5 chosen, a press on 5 calls
  // `setCategory(undefined)` and a press on 7 calls `setCategory(7)`.
  const choose = (id: Id, isMarked: boolean) => {
    if (setCategory) setCategory(isMarked ? undefined : id);
    else navigate('SearchProduct', { categoryId: id });
  };

  return (
    <View style={styles.menu}>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.head}>
        <TranslatedText tx="Market.category" style={textStyles.heading} />
        <Image
          source={Images.ARROW_RIGHT}
          style={[styles.arrow, { transform: [{ rotate: isOpen ? '270deg' : '90deg' }] }]}
        />
      </Touchable>
      {isOpen ? (
        <Loaded isPart query={query}>
          {(categories) => (
            <View style={styles.chips}>
              {categories.map(({ id, name }) => {
                // `Number` on both sides lets '12' match 12. Without a category,
                // `Number(undefined)` is NaN, which equals nothing, so no chip is marked. Without
                // `setCategory` the chips are plain links: none is marked, and `aria-pressed`
                // stays undefined instead of announcing a toggle.
                const isMarked = !!setCategory && Number(id) === Number(category);
                return (
                  <Pressable
                    key={id}
                    role="button"
                    aria-pressed={setCategory && isMarked}
                    onPress={() => choose(id, isMarked)}
                    style={[styles.chip, isMarked && styles.marked]}
                  >
                    <Text style={textStyles.link}>{name}</Text>
                  </Pressable>
                );
              })}
            </View>
          )}
        </Loaded>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  menu: { backgroundColor: Colors.white, paddingHorizontal: 16 },
  head: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 48,
  },
  arrow: { height: 20, width: 20 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 12 },
  chip: {
    backgroundColor: Colors.blue_110,
    borderRadius: 22,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 16,
  },
  marked: { backgroundColor: Colors.blue_375 },
});
