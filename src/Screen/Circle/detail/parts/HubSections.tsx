import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Description } from '../../../../Components/frame/Description';
import { Section } from '../../../../Components/frame/Section';
import { navigate } from '../../../../navigation/navigationService';
import { useNewestPost } from '../../queries';
import { CircleMemberItem } from '../../shared/CircleMemberItem';
import { founderAsMember } from '../../shared/memberTexts';
import { NewestTopicCard } from '../../shared/NewestTopicCard';
import { CircleCode, CircleName } from './CircleAbout';
import { CircleButtons } from './CircleButtons';
import { ComingSessions } from './ComingSessions';

type Props = ComponentProps<typeof CircleButtons> & { isMember: boolean; children: ReactNode };

/** Everything above the members; others than members see only what the circle is. */
export const HubSections = ({ isMember, children, ...buttons }: Props) => {
  const { circle, isOwner } = buttons;
  const { seed_info: founder } = circle;
  const { data: post } = useNewestPost(circle.id, isMember);
  return (
    <View style={styles.sections}>
      <CircleName circle={circle} />
      {circle.description ? <Description text={circle.description} /> : null}
      {isMember ? <CircleButtons {...buttons} /> : null}
      <CircleCode code={circle.code} />
      {isMember ? <ComingSessions circleId={circle.id} isOwner={isOwner} /> : null}
      {founder ? (
        <Section icon="SEED_CIRCLE" tx="CircleDetail.seed">
          <View style={styles.founder}>
            <CircleMemberItem
              isDoctor
              item={founderAsMember(founder)}
              onPress={() =>
                navigate('WorkspaceMemberDetail', { doctor_id: founder.doctor_infor?.id })
              }
            />
          </View>
        </Section>
      ) : null}
      {post ? <NewestTopicCard data={post} /> : null}
      {isMember ? children : null}
    </View>
  );
};

const styles = StyleSheet.create({
  sections: { gap: 16, padding: 16, paddingBottom: 8 },
  /** Its row brings the screen's margin with it. */
  founder: { marginHorizontal: -16 },
});
