/*
 * Lays out the page that MDT rooms and plain meetings share: header, optional banner, facts, a
 * body and a bottom bar. Callers pass their room query and two functions, which run only with a
 * loaded room and supply the body and the footer. A room that turns out to be deleted closes the
 * page with an alert, and a loaded one can be put into the calendar from the header.
 */
import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { MeetingSchedule } from '../../../../api/records/mdtRooms';
import { BottomBar } from '../../../../Components/buttons/BottomBar';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { ScreenFrame } from '../../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import { Loaded, type Loading } from '../../../../Components/lists/Loaded';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { showAlert } from '../../../../utils/showAlert';
import { logMdtEvent } from '../../logMdtEvent';
import type { RoomItem } from '../../routes';
import { addToCalendar } from '../addToCalendar';
import { RoomFacts, type SomeRoom } from './RoomFacts';

/**
 * Names this screen in the event log, so that all its parts report under the same name.
 */
export const DETAIL_SCREEN = 'Disciplinary Detail Screen';

type Props<Room> = {
  item: RoomItem;
  /** Null when it was deleted: then the page says so and closes. */
  room: Loading<Room | null>;
  /** What sort of meeting it is */
  kind: TextKey;
  /**
   * Rendered outside the loading area, so it can appear independently of the room.
   */
  banner?: ReactNode;
  children: (room: Room) => ReactNode;
  footer: (room: Room) => ReactNode;
};

/** What the pages of all rooms share. */
export const RoomPage = <Room extends SomeRoom>({
  item,
  room,
  kind,
  banner,
  children,
  footer,
}: Props<Room>) => {
  const t = useText();
  const screen = useOwnScreen();
  // Strictly null: undefined only means that the room hasn't loaded, and must not close the page.
  const isGone = room.data === null;

  // The alert and the step back are side effects and so can't run during render. Depending on
  // isGone keeps a refetch that gives null again from repeating them.
  useEffect(() => {
    if (!isGone) return;
    showAlert('DisciplinaryDetailScreen.alertNoRoom');
    screen.goBack();
  }, [isGone, screen]);

  const remind = (schedule: MeetingSchedule) => {
    logMdtEvent('Click to Calendar button', DETAIL_SCREEN, item);
    void addToCalendar(schedule, kind);
  };

  // Null becomes undefined before it reaches Loaded, so a deleted room counts as having no data
  // there. The calendar button checks the room again when pressed, because the outer check doesn't
  // narrow the type inside the callback.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('DisciplinaryDetailScreen.title')}
        RightComponents={
          room.data ? (
            <IconButton
              icon={Images.CREATE_APPT}
              label={t('DisciplinaryDetailScreen.addToCalendar')}
              onPress={() => room.data && remind(room.data)}
            />
          ) : null
        }
      />
      {banner}
      <Loaded query={{ ...room, data: room.data ?? undefined }}>
        {(loaded) => (
          <>
            <ScrollView contentContainerStyle={styles.page}>
              <RoomFacts room={loaded} />
              {children(loaded)}
            </ScrollView>
            <BottomBar>{footer(loaded)}</BottomBar>
          </>
        )}
      </Loaded>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({ page: { gap: 24, padding: 16 } });
