/*
 * Prepares the doctor for a case meeting: he sets camera and microphone, looks through the waiting
 * cases and then either enters the video room or checks in as being on site. The room comes from
 * the query, with the copy in the route's params standing in until it has loaded, and it decides
 * whether entering is possible yet. `Cases` keeps its own filter and search and draws the device
 * controls as part of its list's header. Both components report what is pressed through the same
 * `log`.
 */
import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MdtCase } from '../../../api/records/mdtRooms';
import { IconButton } from '../../../Components/buttons/IconButton';
import { OutlinedButton } from '../../../Components/buttons/OutlinedButton';
import { useAction } from '../../../Components/forms/useAction';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { useLoadedAhead } from '../../../Components/frame/useLoadedAhead';
import { DownArrowTitleHeader } from '../../../Components/headers/DownArrowTitleHeader';
import { PagedList } from '../../../Components/lists/PagedList';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { DeviceChoice } from '../../../meeting/DeviceChoice';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { hospitalNow } from '../../../utils/hospitalClock';
import { logMdtEvent } from '../logMdtEvent';
import { meetingParts } from '../overlay/meetingParts';
import { EnterButton } from '../parts/EnterButton';
import { MdtCaseRow } from '../parts/MdtCaseRow';
import { MdtCaseStatusFilter } from '../parts/MdtCaseStatusFilter';
import { SearchRow } from '../parts/SearchRow';
import { useCasesAhead, useCheckin, useMdtRoom } from '../queries';
import { caseStateOf, ON_SITE, WAITING } from '../records';
import type { MdtParams } from '../routes';
import { useMeetingStart } from '../useMeetingStart';

const SCREEN = 'Before Disciplinary Screen';
/**
 * Built once outside the component, so `useLoadedAhead` is handed the same array on each render.
 */
const nextParts = [meetingParts.CaseMeeting];

/** The doctor looks at himself and at the cases once more before he joins a case meeting. */
export default function BeforeDisciplinaryScreen() {
  const t = useText();
  const screen = useOwnScreen();
  const { params } = useRoute<RouteProp<MdtParams, 'BeforeDisciplinaryScreen'>>();
  const { item, selectDate } = params;
  // May still be undefined if the query has no data and the params brought no room, hence the
  // `room?.` further down.
  const room = useMdtRoom(item.id).data ?? params.roomDetail;
  // A missing or empty `room_name` means that there is no video room yet. The notice above the
  // button also waits for `room` itself, so it doesn't appear while nothing is known.
  const hasVideoRoom = !!room?.room?.room_name;
  // A screen stays mounted when another is opened on top of it. Without this value in `mayOpen`,
  // the devices could be opened from behind that other screen.
  const isFocused = useIsFocused();
  useLoadedAhead(nextParts);
  const { devices, setDevices, isElsewhere, start } = useMeetingStart();
  const log = (name: string) => logMdtEvent(name, SCREEN, item);
  const checkIn = useCheckin(item.id);

  const enter = () => {
    log('Click to Start join MDT session');
    // Hands over the choice of devices implicitly: it was stored through `setDevices`, in the same
    // hook that `start` comes from.
    start({ roomDetail: room, selectDate, is_meeting: false });
  };

  const [attendOnSite] = useAction({
    about: () => ({ matter: 'DisciplinaryScreen.onSite', name: room?.name }),
    run: async (news) => {
      log('Click to check-in offline');
      // Awaited before the message and the way back. If the check-in rejects, neither of them runs
      // and the doctor stays on this screen.
      await checkIn(hospitalNow(), { status: ON_SITE, reason_not_attend: null });
      news.tell(t('DisciplinaryScreen.onSiteUpdated'), { at: 'bottom' });
      screen.goBack();
    },
  });

  return (
    <ScreenFrame>
      <DownArrowTitleHeader title={room?.name ?? item.title} />
      <Cases roomId={item.id} log={log}>
        <View style={styles.self}>
          <DeviceChoice
            isSmall
            devices={devices}
            onChange={(chosen, changed) => {
              // Whatever is not 'video' is logged as the microphone.
              log(`Click to ${changed === 'video' ? 'Camera' : 'Mic'} button`);
              setDevices(chosen);
            }}
            mayOpen={isFocused && !isElsewhere}
          />
        </View>
      </Cases>
      <View style={styles.footer}>
        {room && !hasVideoRoom ? (
          <TranslatedText tx="BeforeDisciplinaryScreen.notReady" style={styles.notReady} />
        ) : null}
        <EnterButton
          id={item.id}
          isReady={hasVideoRoom}
          tx="BeforeDisciplinaryScreen.start"
          onPress={enter}
        />
        <OutlinedButton tx="DisciplinaryScreen.onSite" onPress={attendOnSite} />
      </View>
    </ScreenFrame>
  );
}

type CasesProps = { roomId: number; log: (name: string) => void; children: ReactNode };

/** What stands above the cases scrolls with them: a turned phone has no room for both. */
const Cases = ({ roomId, log, children }: CasesProps) => {
  const t = useText();
  // The list opens with the waiting cases. `undefined` is a choice too and stands for no filter by
  // status.
  const [status, setStatus] = useState<MdtCase['status'] | undefined>(WAITING);
  const [isFiltering, setFiltering] = useState(false);
  const [search, setSearch] = useState('');
  // Status and search apply together, so a search looks only among the cases of the chosen status.
  const cases = useCasesAhead(roomId, { status, search });

  const none = t('BeforeDisciplinaryScreen.noCases');
  // Compared with undefined and not tested for truth, so that a status of 0 would count as chosen.
  // The stage goes before the text for an empty list, to remind the doctor that a filter is on.
  const stage = status === undefined ? undefined : t(caseStateOf({ status }).filter);

  // A ref and not state, as nothing on the screen depends on it. It lasts as long as `Cases` is
  // mounted.
  const hasSearched = useRef(false);
  const look = (words: string) => {
    setSearch(words);
    // Comes after `setSearch`, so clearing the field still resets the list. Typing "a", "ab" and
    // then nothing changes the search three times but logs it once.
    if (!words || hasSearched.current) return;
    hasSearched.current = true;
    log('Seach MDT case on townhall');
  };
  const filter = () => {
    log('Filter MDT case on townhall');
    setFiltering(true);
  };

  return (
    <View style={styles.cases}>
      <PagedList
        header={
          <>
            {children}
            <TranslatedText
              role="heading"
              tx="BeforeDisciplinaryScreen.caseList"
              style={styles.title}
            />
            <SearchRow hint="BeforeDisciplinaryScreen.casePlaceholder" onSearch={look}>
              <IconButton
                icon={Images.FILTER_2}
                label={t('common.filter')}
                size={40}
                onPress={filter}
              />
            </SearchRow>
          </>
        }
        pages={cases}
        renderRow={(disease) => <MdtCaseRow disease={disease} />}
        emptyLabel={stage ? `${stage}: ${none}` : none}
      />
      <MdtCaseStatusFilter
        visible={isFiltering}
        chosen={status}
        onClose={() => setFiltering(false)}
        onSelectFilter={setStatus}
      />
    </View>
  );
};

/**
 * `cases` takes the height that header and footer leave, so the list scrolls in between and the
 * buttons stay in view.
 */
const styles = StyleSheet.create({
  self: { alignItems: 'center', flexDirection: 'row', gap: 20, justifyContent: 'center' },
  cases: { flex: 1 },
  title: { ...textStyles.heading, paddingHorizontal: 16, paddingTop: 16 },
  footer: { gap: 8, padding: 16 },
  notReady: { color: Colors.error, fontFamily: FontPicker.normal, textAlign: 'center' },
});
