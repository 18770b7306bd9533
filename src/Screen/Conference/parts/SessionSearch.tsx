import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GivenId } from '../../../api/records/values';
import { SearchBox } from '../../../Components/headers/SearchBox';
import { PagedList } from '../../../Components/lists/PagedList';
import { Colors } from '../../../utils/colors';
import { useDebounced } from '../../../utils/useDebounced';
import { useConferenceSessions } from '../queries';
import { ConferenceSessionItem } from '../shared/ConferenceSessionItem';

const TYPING_PAUSE = 250;

type Props = { conferenceId: GivenId; onClose: () => void };

/** Finds a conference's sessions by their titles. */
export const SessionSearch = ({ conferenceId, onClose }: Props) => {
  const [text, setText] = useState('');
  const keyword = useDebounced(text, TYPING_PAUSE).trim();
  return (
    <>
      <View style={styles.bar}>
        <SearchBox text={text} onChange={setText} onClose={onClose} />
      </View>
      <View style={styles.ground}>
        <PagedList
          // Another list begins at its top.
          key={keyword}
          pages={useConferenceSessions(conferenceId, keyword)}
          renderRow={(session) => (
            <ConferenceSessionItem showsRoom session={session} keyword={keyword} />
          )}
          contentStyle={styles.list}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', gap: 4, height: 60, paddingLeft: 12 },
  ground: { backgroundColor: Colors.gray_100, flex: 1 },
  list: { padding: 16 },
});
