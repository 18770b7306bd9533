/*
 * Shows one message in a transparent modal, with its reactions or its actions around it as `view`
 * asks. `MessageOverlay` holds the modal, the dimmed ground and the drag that closes it; `Content`
 * lays out the message and handles the choices. Most choices close the overlay and then run. A
 * deletion instead takes `Content` away and keeps the ground until the question is answered, and
 * the answer calls `onClose`.
 */
import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from '../../Components/dialogs/Backdrop';
import { Modal } from '../../Components/dialogs/Modal';
import { useDragToClose } from '../../Components/dialogs/useDragToClose';
import { useText } from '../../i18n/useText';
import { showAlert } from '../../utils/showAlert';
import { MAX_APP_WIDTH } from '../../utils/window';
import type { OpenMessage } from '../attachments/cover';
import { nativeHandlers } from '../base/nativeHandlers';
import { colors } from '../base/theme';
import { useChannelContext } from '../channel/ChannelContext';
import { ThreadContext } from '../channel/ThreadContext';
import { Avatar } from '../message/Avatar';
import { MessageContent } from '../message/MessageContent';
import { useCurrentMessage } from '../message/useCurrentMessage';
import { GrowIn } from './GrowIn';
import { MessageActionList } from './MessageActionList';
import { isSent } from './messageActions';
import { OverlayReactionList } from './OverlayReactionList';
import { OverlayReactions } from './OverlayReactions';
import { type MessageAction, useMessageActions } from './useMessageActions';

type Props = OpenMessage & { onClose: () => void };

/** A message above the dimmed app */
const MessageOverlay = (open: Props) => {
  const { threadId, onClose } = open;
  // `Content` gets this message and not the one in `open`, because the `message` prop is written
  // after the spread and replaces it.
  const message = useCurrentMessage(useChannelContext().channel, open.message);
  // The question before a deletion needs the dimmed ground only.
  const [isAsking, setAsking] = useState(false);
  const t = useText();
  // The ground takes only `opacity` and the content only `transform`, so a drag moves the message
  // while the ground stays in place. While the question is open, the view with `panHandlers` is
  // gone and `onRequestClose` is unset, so neither can close the overlay under it.
  const { panHandlers, opacity, transform } = useDragToClose(onClose);
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      label={t(open.view === 'text' ? 'TopicDetail.content' : 'Channel.messageOptions')}
      onRequestClose={isAsking ? undefined : onClose}
    >
      <ThreadContext value={threadId}>
        <Animated.View style={[styles.ground, { backgroundColor: colors.overlay, opacity }]} />
        {isAsking ? null : (
          <Animated.View {...panHandlers} style={[styles.screen, { transform }]}>
            <Content {...open} message={message} onAsk={() => setAsking(true)} />
          </Animated.View>
        )}
      </ThreadContext>
    </Modal>
  );
};

export default MessageOverlay;

const Content = ({ onAsk, ...open }: Props & { onAsk: () => void }) => {
  const { message, view, onClose } = open;
  const { channel, sendReaction, deleteReaction } = useChannelContext();
  const { top, bottom } = useSafeAreaInsets();
  // Scrolling is enabled only when the content is taller than the visible part. Both heights start
  // at 0, so it is off until they are measured. Short content is stretched by `flexGrow`: 800
  // against 800 stays off, 1000 against 800 turns it on.
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const { user } = message;
  const isOwn = channel.isOwn(message);
  // The message grows from its bottom corner on this side and the menu from its top corner, so
  // both unfold from where they meet.
  const side = isOwn ? 'right' : 'left';
  const actions = useMessageActions(open);

  const choose = ({ name, run }: MessageAction) => {
    // `onAsk` unmounts `Content` with its menu. `run` still works afterwards, since it keeps what
    // it needs from the last render. Calling `onClose` here would take away the ground behind the
    // question.
    if (name === 'deleteMessage') onAsk();
    else onClose();
    run();
  };
  // Pressing a reaction that was already given withdraws it; any other is sent. The overlay closes
  // before the request is answered, so a failure can only be told in an alert.
  const react = (type: string) => {
    nativeHandlers.triggerHaptic('impactLight');
    onClose();
    const isGiven = message.own_reactions?.some((reaction) => reaction.type === type);
    const change = isGiven ? deleteReaction : sendReaction;
    change(type, message.id).catch(() => showAlert('Channel.notReacted'));
  };
  const { frozen, own_capabilities } = channel.data;
  // Missing capabilities count as not allowed. Unsent and deleted messages fail `isSent`, and the
  // reading view offers no reactions at all.
  const mayReact =
    view !== 'text' && isSent(message) && !frozen && !!own_capabilities?.includes('send-reaction');
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      scrollEnabled={contentHeight > height}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onContentSizeChange={(_, size) => setContentHeight(size)}
      contentContainerStyle={styles.scrolled}
    >
      <Backdrop color="transparent" onPress={onClose} />
      <View
        style={[
          styles.content,
          { paddingBottom: bottom + 16, paddingTop: top + 16 },
          isOwn && styles.own,
        ]}
      >
        {mayReact ? <OverlayReactionList message={message} onChoose={react} /> : null}
        <GrowIn
          from={`bottom ${side}`}
          style={[styles.message, isOwn && styles.ownMessage, view === 'text' && styles.readable]}
        >
          {isOwn || view === 'text' ? null : (
            <Avatar image={user?.image} name={user?.name || user?.id} size={32} />
          )}
          <View style={styles.bubble}>
            <MessageContent
              message={message}
              isOwn={isOwn}
              isLast
              numberOfLines={view === 'reactions' ? 5 : undefined}
            />
          </View>
        </GrowIn>
        {view === 'reactions' ? <OverlayReactions message={message} /> : null}
        {view === 'actions' ? (
          <GrowIn from={`top ${side}`} style={styles.actions}>
            <MessageActionList actions={actions} onChoose={choose} />
          </GrowIn>
        ) : null}
      </View>
    </ScrollView>
  );
};

/**
 * `box-none` lets touches beside the children pass through `content`, and `none` does the same for
 * the message itself, so they can reach the `Backdrop` rendered before it. `readable` comes last
 * in the style array and so gives touches back to the message in the text view.
 */
const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill },
  screen: { flex: 1 },
  scrolled: { flexGrow: 1, justifyContent: 'center' },
  content: {
    alignItems: 'flex-start',
    alignSelf: 'center',
    maxWidth: MAX_APP_WIDTH,
    paddingHorizontal: 8,
    pointerEvents: 'box-none',
    width: '100%',
  },
  own: { alignItems: 'flex-end' },
  message: {
    alignItems: 'flex-end',
    flexDirection: 'row',
    gap: 8,
    maxWidth: '95%',
    pointerEvents: 'none',
  },
  ownMessage: { maxWidth: '85%' },
  bubble: { flexShrink: 1 },
  readable: { pointerEvents: 'auto' },
  actions: { minWidth: '65%' },
});
