/*
 * Shows a circle's posts in two segments, all and saved, narrowed by a search word and a filter.
 * This component holds the keyword, filter, segment and chosen post; usePosts turns the first
 * three into pages, and each card reports back which post to open, comment on or show options for.
 * The filter is edited on another screen, which gets the current value and the setter through the
 * navigation params.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../api/records/values';
import { underButton } from '../../../Components/buttons/FloatingButton';
import { RoundAddButton } from '../../../Components/buttons/RoundAddButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { PostCard } from '../parts/PostCard';
import { PostMenu } from '../parts/PostMenu';
import { usePictureViewer } from '../parts/usePictureViewer';
import { usePosts } from '../queries';
import { noFilter, sizeOf } from '../records';
import type { ForumParams } from '../routes';
import { useRevealed } from '../useRevealed';
import { FilterButton } from './parts/FilterButton';
import { NoPosts } from './parts/NoPosts';
import { SegmentControl } from './parts/SegmentControl';

/**
 * The order matters: index 1 is what areSaved tests for.
 */
const titles = ['Forum.topPosts', 'Forum.savedPosts'] as const;

/** The questions of a circle, and those that the doctor has saved. */
export default function CircleTopicList() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<ForumParams, 'CircleTopicList'>>();
  const { circle_id } = params;
  const [keyword, setKeyword] = useState('');
  const [filter, setFilter] = useState(noFilter);
  // Remembers the params that the choice was made under. When the screen gets a new params object
  // the two no longer match, and the first segment shows again in that same render, without an
  // effect to reset it.
  const [choice, setChoice] = useState({ params, segment: 0 });
  const segment = choice.params === params ? choice.segment : 0;
  const areSaved = segment === 1;
  const pages = usePosts(circle_id, { keyword, filter, areSaved });
  const revealed = useRevealed();
  const viewer = usePictureViewer();
  // Only the id is kept, and the post is looked up in the current rows. The menu thus sees a post
  // as it is now, after a vote for instance, and closes by itself when the post leaves the list.
  const [chosenId, setChosenId] = useState<Id>();
  const chosen = pages.rows?.find(({ id }) => id === chosenId);

  const write = () => navigate('CreateEditCircleTopic', { circle_id });
  const openFilter = () =>
    navigate('CircleTopicFilter', { circle_id, filterValue: filter, onSubmitFilter: setFilter });
  // The filter counts only in the first segment. With two authors chosen and no keyword this is
  // true there but false among the saved posts, where an empty list then reads as having no posts
  // rather than no results.
  const isNarrowed = !!keyword || (!areSaved && sizeOf(filter) > 0);

  // The segment is the key of the PagedList, so switching mounts a new list instead of keeping the
  // state of the other one. Refreshing also hides the authors that were revealed. The round add
  // button waits for rows, as the empty list offers its own button for writing.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showSearch
        rightSideSearch
        title="Q&A"
        onTextChange={setKeyword}
        RightComponents={<FilterButton filter={filter} onPress={openFilter} />}
      />
      <View style={styles.list}>
        <SegmentControl
          titles={titles.map((tx) => t(tx))}
          current={segment}
          onChange={(chosen) => setChoice({ params, segment: chosen })}
        />
        <PagedList
          key={segment}
          pages={pages}
          renderRow={(post) => (
            <PostCard
              key={post.id}
              post={post}
              isRevealed={revealed.isRevealed(post.id)}
              onShowPictures={viewer.show}
              onShowOptions={() => setChosenId(post.id)}
              onOpen={() => navigate('CircleTopicDetail', { id: post.id })}
              onComment={() => navigate('CircleTopicDetail', { id: post.id, isFocusInput: true })}
            />
          )}
          emptyComponent={<NoPosts isNarrowed={isNarrowed} onWrite={write} />}
          onRefresh={revealed.hideAll}
          contentStyle={underButton}
        />
        {pages.rows?.length ? <RoundAddButton tx="Forum.newTopic" onPress={write} /> : null}
      </View>
      {viewer.viewer}
      {chosen ? (
        <PostMenu
          post={chosen}
          isRevealed={revealed.isRevealed(chosen.id)}
          onReveal={() => revealed.toggle(chosen.id)}
          onClose={() => setChosenId(undefined)}
        />
      ) : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ list: { backgroundColor: Colors.gray_100, flex: 1 } });
