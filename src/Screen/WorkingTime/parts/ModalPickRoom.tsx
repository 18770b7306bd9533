/*
 * Lets the doctor choose one of his rooms for a slot, either to move an existing slot or to finish
 * a new one. Both variants put their own heading into `RoomSheet`, which holds the list, the
 * choice and the buttons. A press on a room only marks it, and the caller hears of it when the
 * choice is confirmed. Nothing here changes the week.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { ConsultingRoom } from '../../../api/records/appointments';
import { CancelButton } from '../../../Components/buttons/CancelButton';
import { IconButton } from '../../../Components/buttons/IconButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { type PendingSlot, roomOf, roomText } from '../records';

type SheetProps = {
  /**
   * Serves twice: as the options, and as the list against which `roomText` words each name, so
   * that rooms of the same name can be told apart.
   */
  listCR: ConsultingRoom[];
  /**
   * Gets the whole room, and only from the confirming button. The caller then changes the week and
   * closes the sheet.
   */
  onChooseCR: (room: ConsultingRoom) => void;
  onCancel: () => void;
};

const Title = () => <TranslatedText tx="SetupWorkingTimeSlot.pickCRTitle" style={styles.title} />;

/** Moves a slot to another room. */
export const ModalPickRoom = (sheet: SheetProps) => (
  <RoomSheet {...sheet}>
    <Title />
  </RoomSheet>
);

/** The second step of a new slot. */
export const ModalPickRoomCreate = ({
  currentPickDate: { Start, End },
  onBackPickTime,
  ...sheet
}: SheetProps & { currentPickDate: PendingSlot; onBackPickTime: () => void }) => {
  // Needed only for the label of the back button, which is an icon without text. The times beneath
  // the title remind the doctor of what he set in the step before.
  const t = useText();
  return (
    <RoomSheet {...sheet}>
      <IconButton
        icon={Images.ARROW_BACK_HEADER}
        label={t('common.back')}
        onPress={onBackPickTime}
        style={styles.back}
      />
      <Title />
      <Text style={textStyles.quiet}>{`(${Start} - ${End})`}</Text>
    </RoomSheet>
  );
};

/**
 * The heading comes in as `children`, so both variants share one behaviour. The list scrolls
 * within a limited height, which keeps the buttons below it in reach however many rooms there are.
 */
const RoomSheet = ({
  listCR,
  onChooseCR,
  onCancel,
  children,
}: SheetProps & { children: ReactNode }) => {
  // Starts empty even for a slot that already has a room, so the confirming button stays disabled
  // until a room is pressed. The choice lives only as long as this sheet: going back to the times
  // and forward again starts without one.
  const [selected, select] = useState<ConsultingRoom>();
  return (
    <>
      <View style={styles.head}>{children}</View>
      <ScrollView role="radiogroup" style={styles.list} contentContainerStyle={styles.rooms}>
        {listCR.map((room) => (
          <ConsultingRoomOption
            key={room.id}
            name={roomText(roomOf(room), listCR)}
            isActive={room.id === selected?.id}
            onSelecting={() => select(room)}
          />
        ))}
      </ScrollView>
      <View style={styles.buttons}>
        <PrimaryButton
          tx="SetupWorkingTimeSlot.chooseCR"
          disabled={!selected}
          onPress={() => selected && onChooseCR(selected)}
        />
        <CancelButton tx="SetupWorkingTimeSlot.cancel" onPress={onCancel} />
      </View>
    </>
  );
};

/**
 * Keeps no state of its own. Which option is active is decided by the sheet, by comparing ids, so
 * at most one room is marked as long as the ids differ.
 */
const ConsultingRoomOption = ({
  name,
  isActive,
  onSelecting,
}: {
  name: string;
  isActive: boolean;
  /**
   * Marks the room and no more; it neither confirms nor closes.
   */
  onSelecting: () => void;
}) => (
  <Pressable
    role="radio"
    aria-checked={isActive}
    onPress={onSelecting}
    style={[styles.room, isActive && styles.activeRoom]}
  >
    <Text style={[styles.roomName, isActive && styles.activeName]}>{name}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  head: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 60,
    paddingHorizontal: 60,
    paddingVertical: 12,
  },
  back: { height: 44, left: 12, position: 'absolute', width: 44 },
  title: { ...textStyles.heading, textAlign: 'center' },
  list: { flexGrow: 0, maxHeight: 300 },
  rooms: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  room: {
    alignItems: 'center',
    backgroundColor: Colors.gray_85,
    borderRadius: 24,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  activeRoom: { backgroundColor: Colors.blue_primary },
  roomName: { ...textStyles.strong, color: Colors.blue_535, textAlign: 'center' },
  activeName: { color: Colors.white },
  buttons: { gap: 4, paddingHorizontal: 16, paddingTop: 8 },
});
