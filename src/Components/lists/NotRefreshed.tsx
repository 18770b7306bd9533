import { createContext, type ReactNode, use, useEffect, useRef } from 'react';
import { ActivityIndicator, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Colors } from '../../utils/colors';
import { TextButton } from '../buttons/TextButton';
import { usePushesScreen } from '../frame/usePushesScreen';
import { useHasHeader, useOldNote } from '../headers/oldNotes';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

const IsSaid = createContext(false);

type Props = {
  isFetching?: boolean;
  onReload: () => void;
  /** It has moved what stands below: down, or up again when it goes. */
  onPush?: (by: number) => void;
  /** It stands where room is kept for it. */
  hasPlace?: boolean;
};

const InHeader = (props: Props) => {
  useOldNote(props);
  return null;
};

const Strip = ({ isFetching, onReload, onPush, hasPlace }: Props) => {
  usePushesScreen(!hasPlace);
  const height = useRef(0);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    onPush?.(nativeEvent.layout.height - height.current);
    height.current = nativeEvent.layout.height;
  };
  useEffect(() => () => onPush?.(-height.current), [onPush]);
  return (
    <View role="alert" onLayout={measure} style={styles.strip}>
      <TranslatedText tx="common.notRefreshed" style={styles.text} />
      {isFetching ? (
        <ActivityIndicator style={[styles.reload, styles.spinner]} />
      ) : (
        <TextButton tx="common.reload" onPress={onReload} style={styles.reload} />
      )}
    </View>
  );
};

/**
 * Warns that the data below couldn't be refreshed, so a newer value may exist. Stays while another
 * try is under way. The screen's header says it, where there is one: a strip moves what the doctor reads.
 */
export const NotRefreshed = (props: Props) => {
  const isSaid = use(IsSaid);
  const hasHeader = useHasHeader();
  if (isSaid) return null;
  return hasHeader && !props.hasPlace ? <InHeader {...props} /> : <Strip {...props} />;
};

type BelowProps = { isOld: boolean; children: ReactNode };

/** Wrap what stands below the warning in this, so that its parts don't repeat it. */
export const BelowNote = ({ isOld, children }: BelowProps) => {
  const isSaid = use(IsSaid);
  return <IsSaid value={isSaid || isOld}>{children}</IsSaid>;
};

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    backgroundColor: Colors.orange_65,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 4,
  },
  text: { ...textStyles.text, flexShrink: 1 },
  reload: { marginLeft: 'auto' },
  /** As high as the button, so that nothing below moves */
  spinner: { height: 44 },
});
