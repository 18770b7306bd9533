/*
 * Shows the ward of the current workspace, as a list of patients or a grid of beds, with search,
 * tabs and filters above it. What the doctor types and chooses goes as filter, keyword and tab
 * into `useWard`, which gives back the stays, beds and floors to render. The filter comes from
 * `useWardFilter`, while tab, search text and view are state of `Ward` and start anew when it is
 * mounted. Without a workspace `FirstWorkspace` takes the place of all this.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { underButton } from '../../../Components/buttons/FloatingButton';
import { IconButton } from '../../../Components/buttons/IconButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { TabMenu } from '../../../Components/headers/TabMenu';
import { Loaded } from '../../../Components/lists/Loaded';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { toggled } from '../../../utils/toggled';
import { useSearchText } from '../../../utils/useSearchText';
import { FirstWorkspace } from '../../Workspace/shared/FirstWorkspace';
import { logWardEvent } from '../logWardEvent';
import { BedListItem } from '../parts/BedListItem';
import { NewStayButton } from '../parts/NewStayButton';
import { isTaken } from '../records';
import { BedLegend } from './parts/BedLegend';
import { FilterMenu } from './parts/FilterMenu';
import { ReservationItem } from './parts/ReservationItem';
import { TimeFilterPanel } from './parts/TimeFilterPanel';
import { WardHead } from './parts/WardHead';
import { useWard } from './queries';
import { stateChoices } from './records';
import { useWardFilter } from './useWardFilter';

/**
 * The position of 'Sắp ra viện' among the titles of the `TabMenu`; it has to change if their order
 * does.
 */
const LEAVING = 1;

/** The ward of the workspace that the doctor works in. */
export default function RoomBedScreen() {
  const t = useText();
  // `Ward` is a component of its own so that its hooks run only with a workspace. Going from one
  // workspace to another keeps it mounted, along with its tab, view and search text.
  if (useWorkspaceId()) return <Ward />;
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('RoomBedScreen.bedReservation')} />
      <FirstWorkspace />
    </ScreenFrame>
  );
}

/** Its patients as a list, or its beds side by side. */
const Ward = () => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const [typed, setTyped] = useState('');
  // Requests use this text and not `typed`, which changes with the input itself.
  const keyword = useSearchText(typed);
  const [isGrid, setGrid] = useState(false);
  const [tab, setTab] = useState(0);
  const [isFiltering, setFiltering] = useState(false);
  const [filter, changeFilter] = useWardFilter();
  // `chosenFloors` can differ from the floors in the filter, for instance when a stored floor no
  // longer exists. The floor menu ticks and toggles from this list, so the next change there
  // stores the floors without the one that is gone.
  const { stays, beds, floors, chosenFloors } = useWard(filter, keyword, tab === LEAVING);
  // While there is no filter yet, no status is ticked, and the legend and the time panel stay
  // away, even if the filter button has been pressed.
  const { span, states } = filter ?? {};

  // Tabs and search are about patients, not beds.
  const showTab = (chosen: number) => {
    setTab(chosen);
    // Without this, a tab chosen from the grid would change nothing visible there.
    setGrid(false);
  };

  // The two lists below have different keys, so switching the view mounts a new list and doesn't
  // hand the grid's four columns to the old one.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={t('RoomBedScreen.bedReservation')}
        showSearch
        onSearchPressed={() => {
          logWardEvent('Search patient schedule', 'Room Bed Screen');
          // Opening the search already leads back to the patients, before anything is typed.
          setGrid(false);
        }}
        onTextChange={setTyped}
        RightComponents={
          <IconButton
            icon={Images.SLIDERS_FILTER}
            label={t('common.filter')}
            onPress={() => setFiltering(true)}
          />
        }
      />
      <TabMenu titles={['Tất cả', 'Sắp ra viện']} current={tab} onChange={showTab} />
      <WardHead total={stays.total} isGrid={isGrid} onChange={setGrid} />
      <View style={styles.filters}>
        {isGrid || tab === LEAVING ? null : (
          <FilterMenu
            label={t('RoomBedScreen.status')}
            options={stateChoices.map(({ id, label }) => ({ id, text: t(label) }))}
            chosen={states ?? []}
            onToggle={(id) => changeFilter({ states: toggled(states ?? [], id) })}
            onOpen={() => logWardEvent('Filter patient schedule by status', 'Room Bed Screen')}
          />
        )}
        <FilterMenu
          label="Tầng"
          options={(floors.data ?? []).map(({ id, Name }) => ({ id, text: Name }))}
          chosen={chosenFloors}
          onToggle={(id) => changeFilter({ floors: toggled(chosenFloors, id) })}
        >
          <Loaded isPart query={floors}>
            {() => null}
          </Loaded>
        </FilterMenu>
      </View>
      {isGrid ? (
        <PagedList
          key="beds"
          pages={beds}
          columns={4}
          header={span && <BedLegend span={span} />}
          renderRow={(bed) => (
            <BedListItem
              item={bed}
              disabled={isTaken(bed)}
              onPress={() => navigate('BedDetail', { bedInfo: bed })}
            />
          )}
          contentStyle={styles.grid}
        />
      ) : (
        <PagedList
          key="stays"
          pages={stays}
          keyOf={({ ID }) => ID}
          renderRow={(stay) => <ReservationItem item={stay} />}
          onEnd={() => logWardEvent('Scroll patient list', 'Room Bed Screen')}
          contentStyle={styles.list}
        />
      )}
      <NewStayButton />
      {isFiltering && span ? (
        <TimeFilterPanel
          chosen={span}
          onClose={() => setFiltering(false)}
          onApply={(chosen) => {
            setFiltering(false);
            // Hands over only the span, just as the menus hand over only states or floors. Closing
            // the panel without applying never gets here, so the filter stays as it was.
            changeFilter({ span: chosen });
          }}
        />
      ) : null}
    </ScreenFrame>
  );
};

/**
 * `underButton` is spread last, so its values win over any padding named before it.
 */
const styles = StyleSheet.create({
  filters: { flexDirection: 'row', gap: 8, paddingBottom: 12, paddingHorizontal: 16 },
  grid: { paddingHorizontal: 12, ...underButton },
  list: { paddingHorizontal: 16, ...underButton },
});
