/*
 * Holds the form for a new or changed forum post. `useForm` keeps the entries, and the fields, the
 * media strip, the bar and the tag sheet all write to them through `change`. Some pass new values,
 * while the bar and the tag sheet pass a function of the former ones, because their work can end
 * after other entries have changed. The button in the header submits, which runs the function from
 * `useSavePost`; after success a message is shown and the screen is left.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { CircleTopic } from '../../../api/records/forum';
import type { GivenId } from '../../../api/records/values';
import { IconButton } from '../../../Components/buttons/IconButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { Touchable } from '../../../Components/buttons/Touchable';
import { FailureLine } from '../../../Components/forms/FailureLine';
import { FormScroll } from '../../../Components/forms/FormScroll';
import { useForm } from '../../../Components/forms/useForm';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { growing } from '../../../Components/texts/growing';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useDoctor } from '../../../session/useDoctor';
import { Colors, getColor } from '../../../utils/colors';
import { useIsPreparing } from '../../../utils/files/preparing';
import { tell } from '../../../utils/tell';
import { tellCircleFailure } from '../../Circle/shared/tellCircleFailure';
import { AuthorLine } from '../parts/AuthorLine';
import { TagChips } from '../parts/TagChips';
import { MediaStrip } from './parts/MediaStrip';
import { PostBar } from './parts/PostBar';
import { PostTagSheet } from './parts/PostTagSheet';
import { entriesOf, type PostEntries, useSavePost } from './useSavePost';

/**
 * What the form starts with when there is no stored post. A new post is anonymous until the switch
 * in the bar is turned off.
 */
const newPost: PostEntries = {
  title: '',
  description: '',
  tags: [],
  media: [],
  isIncognito: true,
};

/**
 * Without `post` the form creates one; with it, the form changes that one. The texts, the draft's
 * key and the way out all follow from this.
 */
type Props = { circle_id: GivenId; post?: CircleTopic };

export const PostForm = ({ circle_id, post }: Props) => {
  const { goBack, navigate } = useOwnScreen();
  const t = useText();
  // The author line gets this name whether or not the post is anonymous, since `isIncognito` isn't
  // passed to it.
  const { name = '', user } = useDoctor();
  // The tag sheet is mounted only while this is true, so what it keeps in its own state starts
  // afresh each time it opens.
  const [areTagsOpen, setTagsOpen] = useState(false);
  const headline = post ? 'Forum.editTopic' : 'Forum.newTopic';
  // Keeps the drafts of different posts apart: in circle 7, a new post has the key "forum 7 new"
  // and a change of post 5 has "forum 7 5". `useForm` and `useSavePost` must get the same key,
  // because the entries, the uploads and the attempt to send belong to the same draft.
  const draft = `forum ${circle_id} ${post?.id ?? 'new'}`;
  const { values, change, submit, isSaving, isLost } = useForm({
    initial: post ? entriesOf(post) : newPost,
    draft,
    about: ({ title }) => ({ matter: headline, name: title }),
    save: useSavePost({ circle_id, postId: post?.id, draft }),
    onRefused: tellCircleFailure,
    // The message comes first, then `leave` closes the form. A changed post gives it no
    // destination; a new one gives it the step to the circle's list of topics.
    onSaved: (_, leave) => {
      tell(t(post ? 'Forum.postEdited' : 'Forum.postCreated'));
      // Called for again, the list shows all posts, and so the new one.
      leave(post ? undefined : () => navigate('CircleTopicList', { circle_id }));
    },
  });
  const { title, description, tags, media, isIncognito } = values;
  // The photo sheet checks a photo's size within `preparing`, after the photo has already been
  // added. The submit button stays disabled meanwhile, so a photo that may still be taken out
  // isn't sent.
  const isPreparing = useIsPreparing();
  // Spaces count as nothing, and tags alone don't make a post: a title of two spaces with one tag
  // chosen is still empty, while a single photo without words is enough. This only disables the
  // button; the texts are trimmed when the post is saved.
  const isEmpty = !title.trim() && !description.trim() && !media.length;

  return (
    <ScreenFrame>
      <HeaderCustom
        title={t(headline)}
        LeftestComponents={
          <IconButton icon={Images.CLOSE_BLACK} label={t('common.close')} onPress={goBack} />
        }
        RightComponents={
          <PrimaryButton
            tx={post ? 'common.update' : 'Forum.create'}
            disabled={isEmpty || isPreparing || isSaving}
            onPress={submit}
            customStyle={styles.save}
          />
        }
      />
      <FormScroll contentStyle={styles.fields}>
        {isLost ? <FailureLine tx="common.maybeUnsaved" /> : null}
        <AuthorLine isExpert author={{ name, avatar: user?.avatar }} />
        <TextInput
          value={title}
          onChangeText={(text) => change({ title: text })}
          aria-label={t('Forum.title')}
          placeholder={t('Forum.title')}
          placeholderTextColor={getColor('gray-text')}
          style={[textStyles.heading, styles.title]}
        />
        <TextInput
          multiline
          value={description}
          onChangeText={(text) => change({ description: text })}
          aria-label={t('Forum.description')}
          placeholder={t('Forum.description')}
          placeholderTextColor={getColor('gray-text')}
          style={[textStyles.text, styles.description]}
        />
        <View style={styles.tags}>
          <TranslatedText tx="Forum.addTags" style={textStyles.strong} />
          <TagChips
            tags={tags.map(({ title, value: id }) => ({ id, title }))}
            onRemove={({ id }) => change({ tags: tags.filter(({ value }) => value !== id) })}
          />
          <Touchable onPress={() => setTagsOpen(true)} style={styles.tagField}>
            <TranslatedText tx="Forum.tags" style={textStyles.quiet} />
          </Touchable>
        </View>
        <MediaStrip media={media} onChange={(media) => change({ media })} />
      </FormScroll>
      <PostBar
        media={media}
        isIncognito={isIncognito}
        onSwitch={(isIncognito) => change({ isIncognito })}
        onChange={(edit) => change((former) => ({ media: edit(former.media) }))}
      />
      {areTagsOpen ? (
        <PostTagSheet
          circleId={circle_id}
          chosen={tags}
          onChange={(edit) => change((former) => ({ tags: edit(former.tags) }))}
          onClose={() => setTagsOpen(false)}
        />
      ) : null}
      {isSaving ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  save: { alignSelf: 'center', minHeight: 44, paddingVertical: 8 },
  fields: { gap: 16, padding: 16 },
  title: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1, minHeight: 48 },
  description: {
    maxHeight: 300,
    minHeight: 100,
    textAlignVertical: 'top',
    ...growing,
  },
  tags: { gap: 8 },
  tagField: {
    borderColor: Colors.gray_350,
    borderRadius: 10,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 12,
  },
});
