import { createContext, type ReactNode, use, useEffect, useRef } from 'react';
import { ActivityIndicator, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { whyForbidden } from '../../api/reasonOf';
import { Colors } from '../../utils/colors';
import { TextButton } from '../buttons/TextButton';
import { usePushesScreen } from '../frame/usePushesScreen';
import { useHasHeader, useOldNote } from '../headers/oldNotes';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

const IsSaid = createContext(false);

type Props = {
  error?: unknown;
  isFetching?: boolean;
  onReload: () => void;
  /** It has moved what stands below: down, or up again when it goes. */
  onPush?: (by: number) => void;
  /** It stands where room is kept for it. */
  hasPlace?: boolean;
};

type StripProps = Omit<Props, 'error'> & { reason: string };

const InHeader = (props: Props) => {
  useOldNote(props);
  return null;
};

const Strip = ({ reason, isFetching, onReload, onPush, hasPlace }: StripProps) => {
  usePushesScreen(!hasPlace);
  const height = useRef(0);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    onPush?.(nativeEvent.layout.height - height.current);
    height.current = nativeEvent.layout.height;
  };
  useEffect(() => () => onPush?.(-height.current), [onPush]);
  return (
    <View role="alert" onLayout={measure} style={styles.strip}>
      <TranslatedText
        tx={reason ? undefined : 'common.notRefreshed'}
        text={reason}
        style={styles.text}
      />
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
 * Why he may see nothing newer has no room there.
 */
export const NotRefreshed = ({ error, ...props }: Props) => {
  const isSaid = use(IsSaid);
  const hasHeader = useHasHeader();
  if (isSaid) return null;
  const reason = whyForbidden(error);
  const isInHeader = hasHeader && !props.hasPlace && !reason;
  return isInHeader ? <InHeader {...props} /> : <Strip {...props} reason={reason} />;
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
