/*
 * Shows unread topics as a pile of cards that spreads out when a covered card is tapped. The state
 * of the pile and its animated styles come from useCardStack, and the title's link, the taps and
 * the closing card all follow its isExpanded. With nothing unread, one of two cards takes the
 * place of the pile, depending on whether the doctor has patients at all.
 */
import { memo } from 'react';
import { Animated, Image, StyleSheet, Text, View } from 'react-native';
import { Card } from '../../../Components/frame/Card';
import { useMovedRows } from '../../../Components/lists/useMovedRows';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { UnreadTopic } from '../records';
import { BlockTitle } from './BlockTitle';
import { LightButton } from './LightButton';
import { TopicCard } from './TopicCard';
import { useCardStack } from './useCardStack';

const NoPatients = () => {
  const { navigate } = useOwnScreen();
  const t = useText();
  return (
    <Card style={styles.noPatients}>
      <Text style={styles.text}>{t('WorkspaceScreen.previewTopicNoPatient')}</Text>
      <LightButton
        icon={Images.PLUS}
        label={t('WorkspaceScreen.addTopicNoPatient')}
        onPress={() => navigate('CareplanCreateStep1')}
      />
    </Card>
  );
};

const AllTopics = () => {
  const { navigate } = useOwnScreen();
  const t = useText();
  return (
    <Card onPress={() => navigate('ListTopic')} style={styles.allTopics}>
      <Image source={Images.ENVELOPE} style={styles.envelope} />
      <Text numberOfLines={2} style={styles.text}>
        {t('WorkspaceScreen.seeAll')}
      </Text>
    </Card>
  );
};

/** On the pile; a colleague may have written thousands. */
const SHOWN = 10;

type Props = {
  topics?: UnreadTopic[];
  /** All unread ones, not only those in the list. */
  total?: number;
  patientCount?: number;
};

/**
 * The one identity of a topic here, used for the row keys, for noticing moves and for opening. ID
 * counts only where topic_id is null or undefined.
 */
const idOf = ({ topic_id, ID }: UnreadTopic) => topic_id ?? ID;

/** What patients have written and the doctor hasn't read. */
export const HomeTopicsPreview = memo(({ topics: unread = [], total, patientCount = 0 }: Props) => {
  // The cut list feeds the moves, the stack and the cards alike, so their indexes agree. The full
  // list is needed only to tell whether more are left.
  const topics = unread.slice(0, SHOWN);
  useMovedRows(topics, idOf);
  const { navigate, navigateVia } = useOwnScreen();
  const { isExpanded, spread, stackStyle, cardStyle } = useCardStack(topics.length);
  const isEmpty = topics.length === 0;
  const open = (topic: UnreadTopic) => {
    // The details get the topic under the id used here: one with topic_id 7 and ID 31 is passed on
    // with ID 7. It is a copy, so the record in the list stays as it was.
    const topicItem = { ...topic, ID: idOf(topic) };
    navigateVia('ListTopic', 'TopicDetails', { topicItem });
  };
  // With patients, nothing unread leads to the list of all topics; without any, to creating a care
  // plan. A patient count that is missing is taken as 0. The capital letter lets JSX treat the
  // variable as a component.
  const Empty = patientCount ? AllTopics : NoPatients;
  // The link folds the pile when it is spread and otherwise opens the list. The closing card needs
  // more than ten unread topics: with 25, ten cards and that one are shown once spread; with
  // exactly ten it is left out.
  return (
    <View style={styles.block}>
      <BlockTitle
        tx="WorkspaceScreen.messages"
        count={total}
        link={isExpanded ? 'WorkspaceScreen.seeLess' : 'WorkspaceScreen.seeAll'}
        // If everything is read, the card that says so is the link.
        onLink={
          isEmpty && patientCount
            ? undefined
            : isExpanded
              ? () => spread(false)
              : () => navigate('ListTopic')
        }
      />
      {isEmpty ? (
        <Empty />
      ) : (
        <Animated.View style={stackStyle}>
          {topics.map((topic, index) => {
            // The first card is in full view and opens at once. The others, while piled up, only
            // spread the pile, so nobody opens a topic he can't read yet; a second tap then opens
            // it.
            const isCovered = index > 0 && !isExpanded;
            return (
              <Animated.View key={idOf(topic)} style={cardStyle(index)}>
                <TopicCard
                  topic={topic}
                  isCovered={isCovered}
                  onPress={() => (isCovered ? spread(true) : open(topic))}
                />
              </Animated.View>
            );
          })}
        </Animated.View>
      )}
      {isExpanded && unread.length > SHOWN ? (
        <View style={styles.more}>
          <AllTopics />
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { gap: 8 },
  noPatients: { gap: 12 },
  allTopics: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 72 },
  /** The pile above leaves less below itself than between its cards. */
  more: { marginTop: 16 },
  envelope: { height: 36, width: 36 },
  text: { ...textStyles.strong, flexShrink: 1 },
});
