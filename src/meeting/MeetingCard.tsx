import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingOverlay } from '../Components/frame/LoadingOverlay';
import type { TextKey } from '../i18n/textKey';
import { CardNotice } from './CardNotice';
import { meetingTexts } from './MeetingTrouble';
import { troubleText } from './RoomNotice';
import type { Room } from './useRoom';
import { useSilence } from './useSilence';

type Props = {
  stay: Room;
  /** Something else that is wrong */
  notice?: TextKey;
  children: ReactNode;
};

/**
 * The meeting as a small card. If the connection has trouble, it says so instead of showing
 * outdated content.
 */
export const MeetingCard = ({ stay, notice, children }: Props) => {
  const tx = stay.trouble ? troubleText(stay.trouble, meetingTexts) : notice;
  const silence = useSilence(stay.access);
  if (tx) return <CardNotice tx={tx} />;
  if (!stay.localPeer) return <LoadingOverlay />;
  return (
    <>
      {children}
      {silence ? <CardNotice tx="Meeting.unheard" style={styles.strip} /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  strip: { bottom: 0, left: 0, padding: 4, position: 'absolute', right: 0, zIndex: 1 },
});
