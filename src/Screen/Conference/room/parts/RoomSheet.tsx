import { type ReactNode, useDeferredValue, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { keepPlace } from '../../../../utils/keepPlace';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

type Props = {
  visible: boolean;
  onClose: () => void;
  title: string;
  /** Something that waits until the sheet is closed */
  notice?: string;
  /** Stands beside the stage, where there is space for both. */
  isBeside?: boolean;
  children: ReactNode;
};

/** Draws the content after the sheet itself, so that a long list doesn't delay its opening. */
const Content = ({ children }: { children: ReactNode }) =>
  useDeferredValue(true, false) ? children : null;

const SidePart = ({ title, children }: { title: string; children: ReactNode }) => {
  useEffect(keepPlace, []);
  return (
    <View role="region" aria-label={title} style={styles.side}>
      {children}
    </View>
  );
};

/** A dark sheet over most of the conference room, also when the phone lies on its side. */
export const RoomSheet = ({ visible, onClose, title, notice, isBeside, children }: Props) => {
  const t = useText();
  const content = (
    <>
      <View style={styles.header}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <IconButton icon={Images.CLOSE_SIGN_W} label={t('common.close')} onPress={onClose} />
      </View>
      {notice ? (
        <Text role="status" style={styles.notice}>
          {notice}
        </Text>
      ) : null}
      <Content>{children}</Content>
    </>
  );
  if (isBeside) return visible ? <SidePart title={title}>{content}</SidePart> : null;
  return (
    <BottomSheet visible={visible} onClose={onClose} label={title} ownScroll style={styles.sheet}>
      {content}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  // Of what the keyboard leaves
  sheet: { backgroundColor: roomColors.surface, height: '80%', paddingTop: 8 },
  side: { backgroundColor: roomColors.surface, paddingTop: 8, width: 360 },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
  },
  title: { ...roomTexts.title, flex: 1 },
  notice: {
    ...roomTexts.text,
    backgroundColor: roomColors.primary,
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
});
