/*
 * Shows one question of a circle with its answers, and keeps showing it after it has been deleted
 * elsewhere. The last loaded post is copied from the query into state, so `PostThread` stays
 * mounted with whatever text is in its forms when the query starts to give null. The options
 * button and `PostMenu` read the query itself and therefore disappear at that moment. Whether the
 * post is revealed is shared between the thread and the menu through `useRevealed`.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import type { CircleTopic } from '../../../api/records/forum';
import { OptionsButton } from '../../../Components/buttons/OptionsButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { PostMenu } from '../parts/PostMenu';
import { useIsPostBeingDeleted, usePost } from '../queries';
import type { ForumParams } from '../routes';
import { useRevealed } from '../useRevealed';
import { PostThread } from './PostThread';

/** A question of a circle, and what is answered to it. */
export default function CircleTopicDetail() {
  const t = useText();
  const { id, isFocusInput } = useRoute<RouteProp<ForumParams, 'CircleTopicDetail'>>().params;
  const screen = useOwnScreen();
  /** Kept when the post is deleted, so that a comment that the doctor is writing isn't lost. */
  const [post, setPost] = useState<CircleTopic>();
  // On the first render no post is known, so the circle's id is undefined; it is passed once the
  // post has been loaded.
  const query = usePost(id, post?.circle_id);
  // Setting state during rendering makes React render again at once, and the comparison stops that
  // from going on endlessly. Null and undefined are skipped, so a deletion or a pending load never
  // clears the kept post.
  if (query.data && query.data !== post) setPost(query.data);
  const isBeingDeleted = useIsPostBeingDeleted(Number(id));
  const revealed = useRevealed();
  const isRevealed = revealed.isRevealed(id);
  // This flag alone doesn't show the menu: `query.data` must be there too, so a deletion also
  // takes away an open menu.
  const [areOptionsOpen, setOptionsOpen] = useState(false);
  const showOptions = () => {
    Keyboard.dismiss();
    setOptionsOpen(true);
  };

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        unseenTitle={post?.title ?? undefined}
        RightComponents={
          query.data && !isBeingDeleted ? (
            <OptionsButton
              about={query.data.title}
              onPress={showOptions}
              iconStyle={styles.upright}
            />
          ) : null
        }
      />
      <Loaded
        query={{ ...query, data: post ?? query.data }}
        empty={<EmptyList label={t('Forum.gone')} />}
      >
        {(shown) => (
          <PostThread
            post={shown}
            isGone={query.data === null}
            isRevealed={isRevealed}
            isFocused={!!isFocusInput}
            onRefresh={() => {
              // Runs before the reload, so that a post revealed earlier is covered again. The
              // promise is returned for the list to wait on.
              revealed.hideAll();
              return query.refetch();
            }}
          />
        )}
      </Loaded>
      {query.data && areOptionsOpen ? (
        <PostMenu
          post={query.data}
          isRevealed={isRevealed}
          onReveal={() => revealed.toggle(id)}
          onClose={() => setOptionsOpen(false)}
          onDeleted={screen.goBack}
        />
      ) : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ upright: { transform: [{ rotate: '90deg' }] } });
