import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { GivenId } from '../../../api/records/values';
import { SearchField } from '../../../Components/forms/SearchField';
import { PagedList } from '../../../Components/lists/PagedList';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { useDebounced } from '../../../utils/useDebounced';
import { useConferenceSessions } from '../queries';
import { ConferenceSessionItem } from '../shared/ConferenceSessionItem';

export const TYPING_PAUSE = 250;

type BarProps = { text: string; onChange: (text: string) => void; onClose: () => void };

/** Takes the place of a screen's header. */
export const SearchBar = ({ text, onChange, onClose }: BarProps) => {
  const t = useText();
  return (
    <View style={styles.bar}>
      <SearchField
        autoFocus
        placeholder={t('CareplanListNew.search')}
        text={text}
        onChange={onChange}
        style={styles.field}
      />
      <Pressable role="button" onPress={onClose} style={styles.close}>
        <TranslatedText tx="common.close" style={styles.closeText} />
      </Pressable>
    </View>
  );
};

/** Finds a conference's sessions by their titles. */
export const SessionSearch = ({
  conferenceId,
  onClose,
}: {
  conferenceId: GivenId;
  onClose: () => void;
}) => {
  const [text, setText] = useState('');
  const keyword = useDebounced(text, TYPING_PAUSE).trim();
  return (
    <>
      <SearchBar text={text} onChange={setText} onClose={onClose} />
      <View style={styles.ground}>
        <PagedList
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
  field: { flex: 1 },
  close: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 12 },
  closeText: {
    color: Colors.blue_primary,
    fontFamily: FontPicker.bold,
    fontSize: normalize(15),
  },
  ground: { backgroundColor: Colors.gray_100, flex: 1 },
  list: { padding: 16 },
});
