import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { useOldNotes } from './oldNotes';

type Props = {
  color?: string;
  /** As the title is */
  isCentred?: boolean;
  /** Stands there as long as nothing is old. */
  instead?: ReactNode;
};

/**
 * Says below a title that something on the screen couldn't be refreshed. There it moves nothing that the
 * doctor reads or is about to press. All of the title reads it anew.
 */
export const OldNoteLine = ({ color = Colors.orange_600, isCentred, instead = null }: Props) => {
  const t = useText();
  const notes = useOldNotes();
  if (notes.length === 0) return instead;
  const isFetching = notes.some((note) => note.isFetching);
  return (
    <>
      <View role="alert" style={[styles.line, isCentred && styles.centred]}>
        <TranslatedText numberOfLines={1} tx="common.mayBeOld" style={[styles.text, { color }]} />
        {isFetching ? (
          <ActivityIndicator size={14} color={color} />
        ) : (
          <TranslatedText aria-hidden tx="common.reload" style={[styles.reload, { color }]} />
        )}
      </View>
      {isFetching ? null : (
        <Pressable
          role="button"
          aria-label={t('common.reload')}
          onPress={() => {
            for (const note of notes) note.onReload();
          }}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  );
};

/** As low as it can be: some headers have two lines already. */
const line = { ...textStyles.quiet, lineHeight: 15 };

const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  centred: { justifyContent: 'center' },
  text: { ...line, flexShrink: 1 },
  reload: { ...line, textDecorationLine: 'underline' },
});
