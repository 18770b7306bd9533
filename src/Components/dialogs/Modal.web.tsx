import { useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { Modal as PageModal, StyleSheet, View } from 'react-native';
import { useIsFocusedScreen } from '../../navigation/useIsFocusedScreen';
import { focusOneOf } from '../../utils/focusOneOf.web';
import type { NamedModalProps } from './namedModalProps';

/**
 * When one modal closes while another opens, React Native Web moves the focus to the new one's
 * first button. This puts it back to where it was, usually the field that a form starts in.
 */
const keepPlace = (content: HTMLElement) => {
  let place: HTMLElement | undefined;
  let isGoing = false;
  const follow = ({ target, relatedTarget }: FocusEvent) => {
    // `focus()` below triggers this listener again. Without the flag, two open modals would take
    // the focus from each other for ever.
    if (isGoing) return;
    const isFirst = target === content.querySelector('[tabindex]');
    const isBack = relatedTarget && !content.closest('body > *')?.contains(relatedTarget as Node);
    if (isFirst && isBack && place?.isConnected) {
      isGoing = true;
      place.focus();
      isGoing = false;
    } else place = target as HTMLElement;
  };
  // Not `focusin`, which doesn't report a field that loses the focus at once.
  content.addEventListener('focus', follow, true);
};

/** What had the focus as each of the open modals came, the latest last */
let origins: (Element | null)[] = [];

const rememberOrigin = () => {
  if (!document.querySelector('[aria-modal]')) origins = [];
  origins.push(document.activeElement);
};

/**
 * React Native Web looks only once the modal is there, when a field in it may have taken the focus
 * already. Of a form that a menu has opened, the origin went with the menu: then it is the menu's own.
 */
const returnToOrigin = () => {
  if (document.activeElement === document.body) focusOneOf([...origins].reverse());
};

const useOrigin = (isOpen: boolean) => {
  const [wasOpen, setWasOpen] = useState(false);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) rememberOrigin();
  }
  const isLeftOpen = useRef(isOpen);
  useEffect(() => {
    isLeftOpen.current = isOpen;
  }, [isOpen]);
  // For a modal that goes without closing first. A closed one, as of a row's menu, changes nothing.
  useEffect(
    () => () => {
      if (isLeftOpen.current) returnToOrigin();
    },
    [],
  );
};

/**
 * An element for the sheet's content that outlives the modal, so that the content stays mounted
 * while the sheet is hidden. `contents` keeps it out of the layout.
 */
const createContent = () => {
  const content = document.createElement('div');
  content.style.display = 'contents';
  keepPlace(content);
  return { content, show: (place: unknown) => (place as HTMLElement | null)?.append(content) };
};

/**
 * React Native Web hears the Escape key once a modal stands still. While it opens, the key would close
 * the one below, or nothing.
 */
const useEarlyEscape = (isOpening: boolean, close: NamedModalProps['onRequestClose']) =>
  useEffect(() => {
    if (!isOpening) return;
    const hear = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      event.stopImmediatePropagation();
      close?.(event as never);
    };
    document.addEventListener('keyup', hear, true);
    return () => document.removeEventListener('keyup', hear, true);
  }, [isOpening, close]);

/**
 * A sheet of a screen: hidden while another screen is in front, and unchanged when the doctor comes
 * back.
 */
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
  useEarlyEscape(isOpen && !isDrawn, modal.onRequestClose);
  useOrigin(isOpen);
  return (
    <>
      <PageModal
        {...modal}
        aria-label={label}
        // While the closing animation runs, screen readers and the back button must ignore the
        // modal.
        aria-hidden={!isOpen}
        visible={isOpen}
        onShow={(event) => {
          setDrawn(true);
          onShow?.(event);
        }}
        onDismiss={() => {
          setDrawn(false);
          returnToOrigin();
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
