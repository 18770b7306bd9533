import { type ComponentRef, useEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';
import { useStore } from 'zustand';
import { smallMeeting } from '../../navigation/smallMeeting';
import { useIsFocusedScreen } from '../../navigation/useIsFocusedScreen';

/** Whom a screen is about. The small card of a meeting, which may name another patient, moves off it. */
export const PatientName = (text: TextProps) => {
  const name = useRef<ComponentRef<typeof Text>>(null);
  const uncover = useStore(smallMeeting, (meeting) => meeting.uncover);
  const isInFront = useIsFocusedScreen();
  useEffect(() => {
    if (isInFront && uncover)
      name.current?.measureInWindow((x, y, width, height) => uncover({ x, y, width, height }));
  }, [isInFront, uncover]);
  return <Text ref={name} {...text} />;
};
