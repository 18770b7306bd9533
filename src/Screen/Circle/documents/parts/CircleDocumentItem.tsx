/*
 * Draws one row for a file, link or folder: picture, title, who it came from and when, and the
 * state of a medical study if the file has one. Picture, title and study state are worked out in
 * records from the entry, so the row keeps no state. OptionMenu shows the same row without
 * handlers, as a heading.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { CircleDocumentEntry } from '../../../../api/records/circles';
import { OptionsButton } from '../../../../Components/buttons/OptionsButton';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';
import { TIME_AND_DAY } from '../../../../utils/timeFormats';
import { PacsStatus, pictureOf, studyStateOf, titleOf } from '../records';

type Props = {
  entry: CircleDocumentEntry;
  /**
   * Without it the row is disabled and has no button role.
   */
  onPress?: () => void;
  /** What can be done with it */
  onOptions?: () => void;
  /** Whether a button for the options stands in the row, besides a long press on it */
  hasButton?: boolean;
};

export const CircleDocumentItem = ({ entry, onPress, onOptions, hasButton }: Props) => {
  // A file is preferred to a folder, and the empty object lets an entry with neither still be
  // drawn. The time shares a line with the name, so it is shown only if the user has a name.
  const { user, updated_at } = entry.file ?? entry.folder ?? {};
  const title = titleOf(entry);
  return (
    <View style={styles.row}>
      <PressableRow
        role={onPress && 'button'}
        disabled={!onPress}
        onPress={onPress}
        onLongPress={onOptions}
        style={styles.entry}
      >
        <Image source={pictureOf(entry)} resizeMode="contain" style={styles.picture} />
        <View style={styles.texts}>
          <TranslatedText text={title} numberOfLines={2} style={textStyles.strong} />
          {user?.name ? (
            <View style={styles.line}>
              <TranslatedText
                text={user.name}
                numberOfLines={2}
                style={[textStyles.quiet, styles.by]}
              />
              <TranslatedText
                text={updated_at ? localTime(updated_at).format(TIME_AND_DAY) : ''}
                style={textStyles.quiet}
              />
            </View>
          ) : null}
          {entry.file?.pac ? <PacsLine status={entry.file.pac.status} /> : null}
        </View>
      </PressableRow>
      {hasButton ? (
        <OptionsButton
          icon={Images.DOTS_QA_CIRCLE}
          about={title}
          onPress={onOptions}
          style={styles.options}
        />
      ) : null}
    </View>
  );
};

/**
 * The state of a study, in the colour that belongs to it. A status that isn't in the table falls
 * back to the failed state: 1 is processing, 2 is complete, and 3 would be shown as a failure.
 */
const PacsLine = ({ status }: { status: number }) => {
  const t = useText();
  const { label, color } = studyStateOf(status);
  // Dots follow the label only while the study is processing, as a sign that the state is still
  // going to change.
  const isWaiting = status === PacsStatus.processing;
  return (
    <Text style={[textStyles.quiet, { color }]}>{`${t(label)}${isWaiting ? '...' : ''}`}</Text>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    paddingRight: 8,
  },
  entry: { flex: 1, minHeight: 72 },
  picture: { height: 40, width: 40 },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', gap: 8, justifyContent: 'space-between' },
  by: { flex: 1 },
  options: { height: 44, width: 44 },
});
