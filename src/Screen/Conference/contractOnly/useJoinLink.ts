import AsyncStorage from '@react-native-async-storage/async-storage';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { followOpenedLinks } from './followOpenedLinks';
import { getMeetingUrl, isJoinLink, MEET_URL } from './joinLinks';

/** The link in the field: typed, stored, or the one that the app was opened with */
export const useJoinLink = () => {
  const [link, setLink] = useState(getMeetingUrl);

  useEffect(
    () =>
      followOpenedLinks((opened) => {
        if (isJoinLink(opened)) setLink(opened);
      }),
    [],
  );

  useFocusEffect(
    useCallback(() => {
      AsyncStorage.getItem(MEET_URL).then(
        (stored) => stored && setLink(stored),
        () => {},
      );
    }, []),
  );

  return [link, setLink] as const;
};
