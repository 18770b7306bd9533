import { useState } from 'react';
import { createPortal } from 'react-dom';
import { Modal as PageModal, StyleSheet, View } from 'react-native';
import { useIsFocusedScreen } from '../../navigation/useIsFocusedScreen';
import type { NamedModalProps } from './namedModalProps';

/**
 * While one sheet closes and the next opens, the keyboard is taken from that one, and comes back to
 * its first button. Here it goes on where it was, above all in the field that a form begins with.
 */
const keepPlace = (content: HTMLElement) => {
  let place: HTMLElement | undefined;
  let isGoing = false;
  const follow = ({ target, relatedTarget }: FocusEvent) => {
    // Another sheet that still holds the keyboard would take it back, and so on without an end.
    if (isGoing) return;
    const isFirst = target === content.querySelector('[tabindex]');
    const isBack = relatedTarget && !content.closest('body > *')?.contains(relatedTarget as Node);
    if (isFirst && isBack && place?.isConnected) {
      isGoing = true;
      place.focus();
      isGoing = false;
    } else place = target as HTMLElement;
  };
  // Unlike `focusin`, it also tells of a field that has lost the keyboard at once.
  content.addEventListener('focus', follow, true);
};

/** Holds what the sheet shows, also while it is out of sight, without a box of its own. */
const createContent = () => {
  const content = document.createElement('div');
  content.style.display = 'contents';
  keepPlace(content);
  return { content, show: (place: unknown) => (place as HTMLElement | null)?.append(content) };
};

/** Belongs to its screen: out of sight while another one is in front, and there again, as it was. */
export const Modal = ({
  visible = true,
  label,
  children,
  onShow,
  onDismiss,
  ...modal
}: NamedModalProps) => {
  const isInFront = useIsFocusedScreen();
  const [{ content, show }] = useState(createContent);
  const [isDrawn, setDrawn] = useState(false);
  const isOpen = visible && isInFront;
  return (
    <>
      <PageModal
        {...modal}
        aria-label={label}
        // One that is just closing is no longer there for who listens, or goes back.
        aria-hidden={!isOpen}
        visible={isOpen}
        onShow={(event) => {
          setDrawn(true);
          onShow?.(event);
        }}
        onDismiss={() => {
          setDrawn(false);
          onDismiss?.();
        }}
      >
        <View ref={show} style={styles.whole} />
      </PageModal>
      {visible || isDrawn ? createPortal(children, content) : null}
    </>
  );
};

const styles = StyleSheet.create({ whole: { flex: 1 } });
