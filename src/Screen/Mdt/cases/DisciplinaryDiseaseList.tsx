/*
 * Lists the cases of one room, narrowed by status and search words. A status in the route's params
 * fixes the list and gives it its title; without one, a filter button appears and the doctor's own
 * choice counts. Either way a single status goes to useCases together with the words.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { MdtCase } from '../../../api/records/mdtRooms';
import { IconButton } from '../../../Components/buttons/IconButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { logMdtEvent } from '../logMdtEvent';
import { MdtCaseRow } from '../parts/MdtCaseRow';
import { MdtCaseStatusFilter } from '../parts/MdtCaseStatusFilter';
import { SearchRow } from '../parts/SearchRow';
import { useCases } from '../queries';
import { WAITING } from '../records';
import type { MdtParams } from '../routes';

/**
 * Keyed by the statuses a route may fix. Each needs an entry, as the lookup has no fallback.
 */
const titles = {
  0: 'DisciplinaryDiseaseList.waitingCaseList',
  2: 'DisciplinaryDiseaseList.closedCaseList',
} as const;

/** The cases of a room: those that wait, those that are done, or all. */
export default function DisciplinaryDiseaseList() {
  const t = useText();
  const { params } = useRoute<RouteProp<MdtParams, 'DisciplinaryDiseaseList'>>();
  const { mdt_room_id, status: given, roomInfo } = params;
  const [filter, setFilter] = useState<MdtCase['status']>();
  // This must be ?? and not ||: the status 0 is a real choice, and || would drop it and show all
  // cases.
  const status = given ?? filter;
  const [isFiltering, setFiltering] = useState(false);
  const [search, setSearch] = useState('');
  const cases = useCases(mdt_room_id, { status, search });

  // A ref, because noting the first search needs no new render.
  const hasSearched = useRef(false);
  // The words are set before anything else, so searching works also where nothing is logged. The
  // log gets one entry per stay on the screen, for the first words that aren't empty, and only if
  // the status is fixed and the room is known.
  const look = (words: string) => {
    setSearch(words);
    if (!words || hasSearched.current || !roomInfo || given === undefined) return;
    hasSearched.current = true;
    const stage = given === WAITING ? 'waiting' : 'finished';
    logMdtEvent(`Seach ${stage} MDT case`, 'Disciplinary Detail Screen', roomInfo);
  };

  // With a fixed status there is no button to open the filter sheet, so it stays closed.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t(given === undefined ? 'DisciplinaryDiseaseList.caseList' : titles[given])}
      />
      <SearchRow hint="DisciplinaryDiseaseList.casePlaceholder" onSearch={look}>
        {given === undefined ? (
          <IconButton
            icon={Images.FILTER_2}
            label={t('common.filter')}
            size={40}
            onPress={() => setFiltering(true)}
          />
        ) : null}
      </SearchRow>
      <PagedList
        pages={cases}
        renderRow={(disease) => <MdtCaseRow disease={disease} />}
        emptyLabel={t('DisciplinaryDiseaseList.noCase')}
        contentStyle={{ paddingBottom: 24 }}
      />
      <MdtCaseStatusFilter
        visible={isFiltering}
        chosen={status}
        onClose={() => setFiltering(false)}
        onSelectFilter={setFilter}
      />
    </ScreenFrame>
  );
}
