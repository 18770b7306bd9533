/*
 * Puts the topic of a conference above the cards of its circles. The title doesn't wait for the
 * circles: they come through a loader of their own, and the link to all conferences is there
 * meanwhile. A card opens the detail of its circle and passes isMember as true.
 */
import { StyleSheet, View } from 'react-native';
import type { Conference, ConferenceCircle } from '../../../api/records/conferences';
import { Loaded, type Loading } from '../../../Components/lists/Loaded';
import { langStr } from '../../../i18n/language';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { ConferenceCircleCard } from '../../Conference/shared/ConferenceCircleCard';
import { BlockTitle } from './BlockTitle';

type Props = { conference?: Conference | null; circles: Loading<ConferenceCircle[]> };

/** The conference that is on, or comes next, with some of its rooms. */
export const ConferenceHomeList = ({ conference, circles }: Props) => {
  const { navigate } = useOwnScreen();
  // The records hold their own translations, so a change of language draws them anew.
  useText();
  // The topic is looked up by language, with "en" for instance under topic_en. Without a
  // conference, or with no topic in that language, the note is empty and the title stands alone.
  return (
    <View style={styles.block}>
      <BlockTitle
        tx="ConferenceHome.conference"
        note={conference?.[`topic_${langStr()}`]}
        onLink={() => navigate('ConferenceStack')}
      />
      <Loaded isPart query={circles}>
        {(rooms) =>
          rooms.map((circle) => (
            <ConferenceCircleCard
              key={circle.id}
              item={circle}
              groupId={circle.id}
              onPress={() => navigate('ConferenceDetail', { circle_id: circle.id, isMember: true })}
            />
          ))
        }
      </Loaded>
    </View>
  );
};

const styles = StyleSheet.create({ block: { gap: 16, marginHorizontal: 24 } });
