/*
 * Lets the doctor write a comment, a reply or a change to an existing comment, with at most one
 * photo. `useForm` holds the text and photo, and `useSendComment` supplies the saving. Each way
 * out, whether by saving or cancelling, goes through `end`, which empties the form before telling
 * the parent through `onEnd`. The parent decides what is being answered or edited, moves the focus
 * by raising `calls`, and can ask the form to close through its ref.
 */
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import {
  ActivityIndicator,
  Image,
  StyleSheet,
  Text,
  TextInput,
  type TextInputInstance,
  View,
} from 'react-native';
import type { CircleTopic, CircleTopicComment } from '../../../api/records/forum';
import type { RequestFailure } from '../../../api/records/reply';
import { IconButton } from '../../../Components/buttons/IconButton';
import { TextButton } from '../../../Components/buttons/TextButton';
import { FailureLine } from '../../../Components/forms/FailureLine';
import { useForm } from '../../../Components/forms/useForm';
import { growing } from '../../../Components/texts/growing';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { useIsPreparing } from '../../../utils/files/preparing';
import { tell } from '../../../utils/tell';
import { tellCircleFailure } from '../../Circle/shared/tellCircleFailure';
import { addressOf, pickForumPhotos } from '../media';
import { UnsentText } from './parts/UnsentText';
import { entriesOf, useSendComment } from './useSendComment';

/**
 * Ends the reply or the editing, and asks first if typed text would be lost. `next` runs
 * afterwards.
 */
export type CommentFormHandle = { leave: (next?: () => void) => void };

type Props = {
  ref?: Ref<CommentFormHandle>;
  post: CircleTopic;
  /** Else the comment is for the post itself. */
  replyTo?: CircleTopicComment;
  /**
   * When set, the form changes this comment: it supplies the initial values and the draft's key,
   * and its label wins over that of `replyTo`.
   */
  edited?: CircleTopicComment;
  /** Leaves the reply or the editing. */
  onEnd: () => void;
  /** The field gets the focus each time this number grows. */
  calls: number;
  /** Hidden but mounted, so that its text stays, while another form takes its place */
  isHidden?: boolean;
  /** The post has been deleted. */
  isGone: boolean;
  /** A warning */
  note?: string;
};

/** One comment, until the server has it. */
export const CommentForm = (props: Props) => {
  const { ref, post, replyTo, edited, onEnd, calls, isHidden, isGone, note } = props;
  const t = useText();
  const input = useRef<TextInputInstance>(null);
  // Editing comment 7 uses "forum comment 7", while anything new below post 3 uses "forum post 3".
  // Replies and plain comments thus share one draft, and the text stays when the doctor turns from
  // one to the other.
  const draft = `forum ${edited ? `comment ${edited.id}` : `post ${post.id}`}`;
  const { values, change, reset, submit, isSaving, isLost, askToLeave } = useForm({
    initial: entriesOf(edited),
    draft,
    about: () => ({ matter: edited ? 'Forum.editComment' : 'Forum.sendComment' }),
    save: useSendComment(post, { replyTo, edited, draft }),
    // `end` is declared further down as a constant. That works because this callback runs after a
    // save, when the render that declared it is over.
    onSaved: () => {
      if (edited) tell(t('Forum.commentEdited'));
      input.current?.blur();
      end();
    },
    // On a 404 this calls `onEnd` and not `end`, since `end` would also reset the fields and with
    // them the text. Other failures leave the reply as it is.
    onRefused: (failure) => {
      tellCircleFailure(failure);
      // The comment that he was replying to is gone; he can still send the text as a comment on the
      // post.
      if (replyTo && (failure as RequestFailure).response?.status === 404) onEnd();
    },
  });
  const { content, photo } = values;
  const isPreparing = useIsPreparing();
  // Spaces and line breaks alone don't count as text, but a photo without text is enough. Nothing
  // can be sent while files are still being prepared.
  const canSend = !isPreparing && (!!photo || content.trim() !== '');

  // Resets before `onEnd`, because the parent may unmount this form in response.
  const end = () => {
    reset();
    onEnd();
  };
  // `next` comes after `end`, so state that it sets in the parent isn't undone by `onEnd`. The
  // cancel button passes nothing, hence the empty default.
  const leave = (next = () => {}) =>
    askToLeave(() => {
      end();
      next();
    });
  // Without a list of dependencies the handle is renewed on each render, so a parent that calls
  // `leave` gets the one that knows the current values.
  useImperativeHandle(ref, () => ({ leave }));

  // Zero means that nobody has asked for the field yet, so a form mounted with 0 leaves the
  // keyboard closed and one mounted with 1 takes the focus at once. While the form is hidden there
  // is no field, and the optional call does nothing.
  useEffect(() => {
    if (calls > 0) input.current?.focus();
  }, [calls]);

  // Must stay below the hooks, which React needs in the same order on each render. Because the
  // component itself stays mounted, the values outlive the time in which it is hidden.
  if (isHidden || (isGone && !content)) return null;
  // The post can't be answered any more, so the text is only displayed, without a field or a send
  // button.
  if (isGone)
    return (
      <View style={[styles.form, styles.unsent]}>
        <UnsentText text={content} />
      </View>
    );

  const attach = async () => {
    // If nothing was picked, `picked` is undefined and the present photo stays. Otherwise the new
    // photo takes the place of the former one.
    const [picked] = await pickForumPhotos(false);
    if (picked) change({ photo: picked });
  };
  const name = replyTo?.created_by_infor?.name ?? '';

  return (
    <View style={styles.form}>
      {photo ? (
        <View style={styles.photo}>
          <Image source={{ uri: addressOf(photo) }} style={styles.picture} />
          <IconButton
            icon={Images.CLOSE_BLACK}
            label={t('Forum.removePhoto', { number: 1 })}
            size={14}
            disabled={isSaving}
            onPress={() => change({ photo: null })}
            style={styles.remove}
          />
        </View>
      ) : null}
      {replyTo || edited ? (
        <View style={styles.mode}>
          <Text numberOfLines={1} style={[textStyles.quiet, styles.target]}>
            {edited ? t('Forum.editingComment') : t('Forum.replyingTo', { name })}
          </Text>
          <Text style={textStyles.quiet}> • </Text>
          <TextButton tx="common.cancel" disabled={isSaving} onPress={() => leave()} />
        </View>
      ) : null}
      {note ? <Text style={[textStyles.quiet, styles.note]}>{note}</Text> : null}
      {isLost ? <FailureLine tx="common.maybeUnsaved" /> : null}
      <View style={styles.row}>
        <IconButton
          icon={Images.QA_ATTACH}
          label={t('Forum.addPhotos')}
          disabled={isSaving}
          onPress={() => void attach()}
          style={styles.button}
        />
        <TextInput
          ref={input}
          multiline
          readOnly={isSaving}
          value={content}
          onChangeText={(text) => change({ content: text })}
          aria-label={t('Forum.writeComment')}
          placeholder={t('Forum.writeComment')}
          placeholderTextColor={getColor('gray-text')}
          style={[textStyles.text, styles.input]}
        />
        {isSaving ? (
          <ActivityIndicator color={getColor('main-color')} style={styles.button} />
        ) : (
          <IconButton
            icon={canSend ? Images.QA_SEND_ACTIVE : Images.QA_SEND}
            label={t('Forum.sendComment')}
            disabled={!canSend}
            onPress={submit}
            style={styles.button}
          />
        )}
      </View>
    </View>
  );
};

/**
 * The buttons are as high as the field's minimum of 48, and the row aligns to its end, so they
 * stay at the bottom while the field grows up to 144. The spinner has the button's size, so the
 * row doesn't shift during saving.
 */
const styles = StyleSheet.create({
  form: { gap: 4, paddingHorizontal: 12, paddingVertical: 8 },
  unsent: { paddingHorizontal: 16 },
  photo: { alignSelf: 'flex-start', margin: 4 },
  picture: { borderRadius: 8, height: 80, width: 80 },
  remove: {
    backgroundColor: Colors.white,
    borderRadius: 12,
    boxShadow: '0 1px 3px rgba(16, 24, 40, 0.3)',
    position: 'absolute',
    right: -8,
    top: -8,
  },
  mode: { alignItems: 'center', flexDirection: 'row', paddingHorizontal: 8 },
  target: { flexShrink: 1 },
  note: { paddingHorizontal: 8 },
  row: { alignItems: 'flex-end', flexDirection: 'row', gap: 4 },
  button: { height: 48, width: 44 },
  input: {
    backgroundColor: Colors.gray_100,
    borderRadius: 16,
    flex: 1,
    maxHeight: 144,
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: 13,
    textAlignVertical: 'top',
    ...growing,
  },
});
