/*
 * Shows a search field above the list of matching sessions. What is typed goes into `text`,
 * `useSearchText` turns it into `keyword`, and the keyword then drives the query, the list's key
 * and the rows together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GivenId } from '../../../api/records/values';
import { HeaderSearch } from '../../../Components/headers/HeaderSearch';
import { PagedList } from '../../../Components/lists/PagedList';
import { Colors } from '../../../utils/colors';
import { useSearchText } from '../../../utils/useSearchText';
import { useConferenceSessions } from '../queries';
import { ConferenceSessionItem } from './ConferenceSessionItem';

type Props = { conferenceId: GivenId; onClose: () => void };

/** Finds a conference's sessions by their titles. */
export const SessionSearch = ({ conferenceId, onClose }: Props) => {
  const [text, setText] = useState('');
  // Keep `text` for the field and `keyword` for the rest. If the list were keyed by `text`, it
  // would be mounted again at each keystroke, and the query key would change as often.
  const keyword = useSearchText(text);
  return (
    <>
      <HeaderSearch text={text} onChange={setText} onClose={onClose} />
      <View style={styles.ground}>
        <PagedList
          // Mounts each list anew, so that it starts at its top.
          key={keyword}
          pages={useConferenceSessions(conferenceId, keyword)}
          renderRow={(session) => <ConferenceSessionItem session={session} keyword={keyword} />}
          contentStyle={styles.list}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.gray_100, flex: 1 },
  list: { padding: 16 },
});
