import { type ReactNode, useDeferredValue } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';

type Props = {
  visible: boolean;
  onClose: () => void;
  title: string;
  /** Something that waits until the sheet is closed */
  notice?: string;
  children: ReactNode;
};

/** Draws the content after the sheet itself, so that a long list doesn't delay its opening. */
const Content = ({ children }: { children: ReactNode }) =>
  useDeferredValue(true, false) ? children : null;

/** A dark sheet over most of the conference room, also when the phone lies on its side. */
export const RoomSheet = ({ visible, onClose, title, notice, children }: Props) => {
  const t = useText();
  return (
    <BottomSheet visible={visible} onClose={onClose} label={title} ownScroll style={styles.sheet}>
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
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  // Of what the keyboard leaves
  sheet: { backgroundColor: roomColors.surface, height: '80%', paddingTop: 8 },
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
