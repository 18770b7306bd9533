/*
 * Shows the doctor's care plans with a search, a count of invitations and a button to create a
 * plan. The keyword goes into `useCareplans`, whose result `CareplanList` displays. When a signal
 * in the Redux store changes, `useTabVisit` has the search cleared and the plans taken back to the
 * first ones, and the new `key` mounts the list afresh.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FloatingButton } from '../../Components/buttons/FloatingButton';
import { IconButton } from '../../Components/buttons/IconButton';
import { textStyles } from '../../Components/texts/textStyles';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useAppSelector } from '../../store/store';
import { Colors } from '../../utils/colors';
import { useInvitationCount } from './invitations/queries';
import { CareplanList } from './parts/CareplanList';
import { backToFirstPlans, useCareplans } from './queries';
import { useListSearch } from './useListSearch';

export default function CareplanListNew() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const search = useListSearch();

  // The search lives outside the list, so the new `key` doesn't reset it: it has to be cleared by
  // hand.
  const visit = useTabVisit(() => {
    search.setOpen(false);
    search.setKeyword('');
    backToFirstPlans();
  });
  // Zero leaves the badge out, as does a count that isn't known yet.
  const { data: invitations } = useInvitationCount();

  return (
    <CareplanList
      key={visit}
      plans={useCareplans(search.keyword)}
      search={search}
      headerButton={
        <View>
          <IconButton
            icon={Images.USERS_TWO}
            label={t('CareplanListNew.pendingList')}
            onPress={() => navigate('CareplanPending')}
          />
          {invitations ? <Text style={styles.badge}>{invitations}</Text> : null}
        </View>
      }
    >
      <FloatingButton
        isAboveTabs
        icon={Images.ADD}
        tx="CareplanListNew.createPlan"
        onPress={() => navigate('CareplanCreateStep1')}
      />
    </CareplanList>
  );
}

/**
 * Calls `start` whenever the doctor comes back from another tab. Returns a key that changes with
 * each visit.
 */
const useTabVisit = (start: () => void) => {
  const signal = useAppSelector((state) => state.SettingReducer.resetHeaderCustom);
  // Begins with the present signal, so the first mount doesn't call `start`.
  const seen = useRef(signal);
  // Without a dependency list this runs after each render and has the latest `start`. The signal
  // is noted before the call, so the renders that `start` causes don't call it again.
  useEffect(() => {
    if (seen.current === signal) return;
    seen.current = signal;
    start();
  });
  return String(signal);
};

const styles = StyleSheet.create({
  badge: {
    ...textStyles.badge,
    backgroundColor: Colors.error,
    borderRadius: 9,
    lineHeight: 18,
    minWidth: 18,
    overflow: 'hidden',
    paddingHorizontal: 4,
    pointerEvents: 'none',
    position: 'absolute',
    right: -6,
    top: -4,
  },
});
