/*
 * Turns the state of the presentation into a slide: the title for null, the summary for 'end',
 * otherwise the case with that id. The title can be shown while the cases are still loading; the
 * others wait inside `Loaded` for the list.
 */
import type { MdtCase } from '../../../../api/records/mdtRooms';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { Loaded, type Loading } from '../../../../Components/lists/Loaded';
import { Notice } from '../../../../meeting/Notice';
import type { Presentation } from '../presentation';
import type { OpenRoom } from '../queries';
import type { Attendance } from '../withThoseInside';
import { type CaseActions, CaseSlide } from './CaseSlide';
import { SummarySlide } from './SummarySlide';
import { TitleSlide } from './TitleSlide';

type Props = CaseActions & {
  shown: Presentation;
  room: OpenRoom;
  day: Date;
  cases: Loading<MdtCase[]>;
  checkins: Loading<Attendance[]>;
};

/** The slide that the presentation names: never that of another patient. */
export const SlideView = ({ shown, room, day, cases, checkins, ...actions }: Props) => {
  const { showing_id, language } = shown;
  const title = <TitleSlide name={room.name} day={day} />;
  // If the cases couldn't be loaded, `Loaded` below has to say so: without them, nobody can turn
  // the slides.
  if (showing_id === null && (cases.data || cases.isFetching)) return title;
  return (
    <Loaded query={cases}>
      {(list) => {
        // Has to come before the search: no case has the id 'end', so the summary would be
        // reported as a missing case.
        if (showing_id === 'end')
          return <SummarySlide day={day} room={room} cases={list} checkins={checkins} />;
        // In a list with the ids 4 and 7, showing 7 gives place 1. An unknown id gives -1, and
        // `list[-1]` is undefined, which leads to the branch for a missing case instead of to a
        // neighbour.
        const place = list.findIndex(({ id }) => id === showing_id);
        const disease = list[place];
        if (!disease)
          return cases.isFetching ? (
            <LoadingOverlay />
          ) : (
            <>
              <Notice tx="CaseSlides.missing">
                <PrimaryButton tx="common.reload" onPress={() => void cases.refetch()} />
              </Notice>
              {title}
            </>
          );
        return (
          <CaseSlide {...actions} disease={disease} place={place} language={language} room={room} />
        );
      }}
    </Loaded>
  );
};
