/*
 * Lists rooms the doctor may ask to join and, in each card, shows either a button for asking or a
 * note that the request is waiting. Which of the two appears is read from the members that come
 * with each room, not from local state. The note therefore appears once the list has been loaded
 * again after a request.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { MdtRoom } from '../../../api/records/mdtRooms';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useDoctorId } from '../../../session/useDoctorId';
import { Colors } from '../../../utils/colors';
import { useAskToJoin, useOtherRooms } from './queries';
import { RoomCard } from './RoomCard';

/**
 * The status of a member whose request hasn't been answered.
 */
const ASKED = 0;

/** Rooms of the workspace in which the doctor could discuss cases too */
export default function CheckinListingScreen() {
  const t = useText();
  const doctorId = useDoctorId();
  const rooms = useOtherRooms();
  // One mutation serves all rows, so while a request is on its way the button is disabled in every
  // card, not just in the one pressed.
  const { mutate: ask, isPending } = useAskToJoin();

  // If the doctor is 7, a member { doctor_id: 7, status: 0 } gives true. Without members, or
  // without an entry for him, the status is undefined, which isn't 0, so the button is shown.
  const hasAsked = ({ members }: MdtRoom) =>
    members?.find(({ doctor_id }) => doctor_id === doctorId)?.status === ASKED;

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('CheckinListingScreen.title')} />
      <PagedList
        pages={rooms}
        emptyLabel={t('CheckinListingScreen.noMdtRoom')}
        renderRow={(room) => (
          <RoomCard room={room}>
            {hasAsked(room) ? (
              <View style={styles.waiting}>
                <Image source={Images.WAITING} resizeMode="contain" style={styles.icon} />
                <TranslatedText tx="CheckinListingScreen.isWaitingDoctor" style={styles.text} />
              </View>
            ) : (
              <PrimaryButton
                tx="CheckinListingScreen.isAskingDoctor"
                disabled={isPending}
                onPress={() => ask(room.id)}
              />
            )}
          </RoomCard>
        )}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 48 },
  icon: { height: 20, width: 20 },
  text: { ...textStyles.strong, color: Colors.orange_500 },
});
