/*
 * Lets the doctor edit a draft of the filter that the calling screen passes in the route params.
 * The two rows open a sheet each for authors and labels, and what is toggled there changes only
 * the draft. The draft goes back through onSubmitFilter when the apply button is pressed; closing
 * the screen drops it.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { ButtonPair } from '../../../Components/buttons/ButtonPair';
import { IconButton } from '../../../Components/buttons/IconButton';
import { Touchable } from '../../../Components/buttons/Touchable';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import { Colors } from '../../../utils/colors';
import { CreatorSheet, TagSheet } from '../parts/OptionSheets';
import { TagChips } from '../parts/TagChips';
import { useOptionSearch } from '../parts/useOptionSearch';
import { noFilter, type TopicOption, toggledOption } from '../records';
import type { ForumParams } from '../routes';

/** Narrows the questions of a circle to some labels and authors. */
export default function CircleTopicFilter() {
  const { goBack } = useOwnScreen();
  const t = useText();
  const { circle_id, filterValue, onSubmitFilter } =
    useRoute<RouteProp<ForumParams, 'CircleTopicFilter'>>().params;
  // The param is only the starting value. Later changes stay in this state, so the caller's list
  // doesn't move while the doctor is still choosing.
  const [filter, setFilter] = useState(filterValue);
  // Names the part of the filter whose sheet is open. As it holds one key or nothing, two sheets
  // can't be open together.
  const [open, setOpen] = useState<keyof typeof filter>();
  // Both hooks run on each render, whichever sheet is open, because React needs the same hooks in
  // the same order. Authors and labels also keep separate searches this way.
  const searches = { users: useOptionSearch(), tags: useOptionSearch() };
  const apply = usePickerAnswer(onSubmitFilter);

  // Both sheets take the same props, so one key picks the search, the chosen options and the part
  // of the filter to change.
  const choiceOf = (kind: keyof typeof filter) => ({
    circleId: circle_id,
    searching: searches[kind],
    chosen: filter[kind],
    // Starts from the former state rather than from the rendered one, so that two quick toggles
    // both count. The spread keeps the other kind: toggling a label leaves the authors alone.
    onToggle: (option: TopicOption) =>
      setFilter((former) => ({ ...former, [kind]: toggledOption(former[kind], option) })),
    onClose: () => setOpen(undefined),
  });

  // Clearing sets the draft to noFilter and stays here; the caller learns of it only once it is
  // applied.
  return (
    <ScreenFrame>
      <HeaderCustom
        title={t('common.filter')}
        RightComponents={
          <IconButton icon={Images.CLOSE_BLACK} label={t('common.close')} onPress={goBack} />
        }
      />
      <ScrollView contentContainerStyle={styles.choices}>
        <Choice tx="Forum.byCreator" chosen={filter.users} onPress={() => setOpen('users')} />
        <Choice tx="Forum.byTag" chosen={filter.tags} onPress={() => setOpen('tags')} />
      </ScrollView>
      <BottomBar>
        <ButtonPair
          lesser={{ tx: 'Forum.clearFilter', onPress: () => setFilter(noFilter) }}
          main={{ tx: 'Forum.apply', onPress: () => apply(filter) }}
        />
      </BottomBar>
      {open === 'users' ? <CreatorSheet {...choiceOf('users')} /> : null}
      {open === 'tags' ? <TagSheet tx="Forum.byTag" {...choiceOf('tags')} /> : null}
    </ScreenFrame>
  );
}

type ChoiceProps = { tx: TextKey; chosen: TopicOption[]; onPress: () => void };

/**
 * The chips want an id where an option has a value: { title: 'Tuyet Mai', value: 1002 } becomes {
 * id: 1002, title: 'Tuyet Mai' }.
 */
const Choice = ({ tx, chosen, onPress }: ChoiceProps) => (
  <View style={styles.choice}>
    <Touchable onPress={onPress} style={styles.row}>
      <TranslatedText tx={tx} style={[textStyles.strong, styles.title]} />
      <Image source={Images.ARROW_RIGHT} resizeMode="contain" style={styles.arrow} />
    </Touchable>
    <TagChips tags={chosen.map(({ title, value: id }) => ({ id, title }))} />
  </View>
);

const styles = StyleSheet.create({
  choices: { gap: 8, padding: 16 },
  choice: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1, paddingBottom: 12 },
  row: { alignItems: 'center', flexDirection: 'row', minHeight: 52 },
  title: { flex: 1 },
  arrow: { height: 20, width: 20 },
});
