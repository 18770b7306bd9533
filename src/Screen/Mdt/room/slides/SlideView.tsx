/*
 * Chooses the slide to draw from the presentation's `showing_id`: null gives the title, 'end' the
 * summary, and another value the case with that id. Null is handled before the cases are asked
 * for, so the title needs no loaded list, while the other slides wait inside `Loaded`.
 */
import type { MdtCase, MdtCheckin } from '../../../../api/records/mdtRooms';
import { Loaded, type Loading } from '../../../../Components/lists/Loaded';
import type { Presentation } from '../presentation';
import type { OpenRoom } from '../queries';
import { type CaseActions, CaseSlide } from './CaseSlide';
import { SummarySlide } from './SummarySlide';
import { TitleSlide } from './TitleSlide';

type Props = CaseActions & {
  shown: Presentation;
  room: OpenRoom;
  cases: Loading<MdtCase[]>;
  checkins: Loading<MdtCheckin[]>;
};

/** The slide that the presentation names: never that of another patient. */
export const SlideView = ({ shown, room, cases, checkins, ...actions }: Props) => {
  const { showing_id, language } = shown;
  if (showing_id === null) return <TitleSlide name={room.name} />;
  return (
    <Loaded query={cases}>
      {(list) => {
        if (showing_id === 'end')
          return <SummarySlide room={room} cases={list} checkins={checkins} />;
        // An id that is not in the list gives place -1, and `list[-1]` is undefined, so the title
        // shows instead of some other case.
        const place = list.findIndex(({ id }) => id === showing_id);
        const disease = list[place];
        if (!disease) return <TitleSlide name={room.name} />;
        return <CaseSlide {...actions} {...{ disease, place, language, room }} />;
      }}
    </Loaded>
  );
};
