/*
 * Shows the doctor's accepted circles with a search, a button for adding one, and two counters
 * that lead to the invitations and to the requests still waiting. The keyword goes from the header
 * to `useMyCircles`, while the counters have queries of their own that the search doesn't touch.
 * `onRefresh` therefore refetches both counts when the list is pulled down.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatingButton, underButton } from '../../../Components/buttons/FloatingButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { useCircleCount, useMyCircles } from '../queries';
import CircleListItem from '../shared/CircleListItem';
import { CircleCounter } from './parts/CircleCounter';
import { NoCircles } from './parts/NoCircles';

/** The circles that the doctor is in, and the way to others. */
export default function CircleList() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const [keyword, setKeyword] = useState('');
  // `data` is undefined until a count has arrived, and `CircleCounter` gets it as it is.
  const invitations = useCircleCount('pending');
  const requests = useCircleCount('waiting');
  // `useMyCircles` is called within this JSX. As a hook it must run on every render, so the list
  // can't be put behind a condition without moving the call up.
  return (
    <ScreenFrame>
      <HeaderCustom
        showSearch
        rightSideSearch
        title={t('CircleScreen.title')}
        onTextChange={setKeyword}
        RightComponents={
          <>
            <CircleCounter
              icon="INVITATION_CIRCLE"
              tx="CircleInvitation.invitations"
              count={invitations.data}
              onPress={() => navigate('CircleInvitation')}
            />
            <CircleCounter
              icon="WAITING_CIRCLE"
              tx="CircleWaiting.waitingCircle"
              count={requests.data}
              onPress={() => navigate('CircleWaiting')}
            />
          </>
        }
      />
      <View style={styles.list}>
        <PagedList
          pages={useMyCircles('accepted', keyword)}
          renderRow={(circle) => (
            <CircleListItem
              type="member"
              item={circle}
              onPress={() => navigate('CircleDetail', { circle_id: circle.id, isMember: true })}
            />
          )}
          emptyComponent={<NoCircles isSearching={!!keyword} />}
          onRefresh={() => Promise.all([invitations.refetch(), requests.refetch()])}
          contentStyle={styles.cards}
        />
        <FloatingButton
          isAboveTabs
          icon={Images.ADD_CIRCLE}
          tx="CircleScreen.addCircle"
          onPress={() => navigate('AddCircle')}
        />
      </View>
    </ScreenFrame>
  );
}

/**
 * `paddingTop` follows the spread, so 16 holds even if `underButton` sets one.
 */
const styles = StyleSheet.create({
  list: { backgroundColor: Colors.gray_100, flex: 1 },
  cards: { ...underButton, paddingTop: 16 },
});
