/*
 * Stacks what stands above a circle's member list and decides who sees which part. The name, code,
 * description and founder don't depend on membership, while the room buttons, the coming sessions,
 * the newest topic and `children` are for members. Two refs, on the whole page and on the wrapper
 * around `children`, let a press on the waiting notice find where the members begin.
 */
import { type ComponentProps, type ComponentRef, type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ALREADY_READ } from '../../../../api/useScreenQuery';
import { Description } from '../../../../Components/frame/Description';
import { Section } from '../../../../Components/frame/Section';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { useNewestPost } from '../../queries';
import { CircleMemberItem } from '../../shared/CircleMemberItem';
import { NewestTopicCard } from '../../shared/NewestTopicCard';
import { CircleCode, CircleName } from './CircleAbout';
import { CircleButtons } from './CircleButtons';
import { ComingSessions } from './ComingSessions';
import { WaitingNotice } from './WaitingNotice';

type Props = ComponentProps<typeof CircleButtons> & {
  isOwner: boolean;
  isMember: boolean;
  /**
   * Scrolls to the requests to join, which begin at `offset`. Only for members who decide about
   * them.
   */
  onAsking?: (offset: number) => void;
  /**
   * Rendered for members only, inside the view that findMembers measures.
   */
  children: ReactNode;
};

/** Everything above the members. Doctors who aren't members only see what the circle is about. */
export const HubSections = ({ isOwner, isMember, onAsking, children, ...buttons }: Props) => {
  const { navigate } = useOwnScreen();
  // The remaining props are just those of CircleButtons. They are passed on whole below, so the
  // circle is read from them here.
  const { circle } = buttons;
  const { seed_info: founder } = circle;
  const page = useRef<ComponentRef<typeof View>>(null);
  const members = useRef<ComponentRef<typeof View>>(null);
  // A disabled query can still return what was cached earlier, so the card below checks `isMember`
  // as well as `post`.
  const { data: post } = useNewestPost(circle.id, { ...ALREADY_READ, enabled: isMember });

  // The top is measured against the page view and not the window, so it doesn't depend on how far
  // the page is scrolled. If either view isn't mounted, nothing is reported.
  const findMembers = () => {
    if (page.current) members.current?.measureLayout(page.current, (_, top) => onAsking?.(top));
  };

  return (
    <View ref={page} style={styles.sections}>
      <CircleName circle={circle} />
      {onAsking ? <WaitingNotice circleId={circle.id} onPress={findMembers} /> : null}
      {circle.description ? <Description text={circle.description} /> : null}
      {isMember ? <CircleButtons {...buttons} /> : null}
      <CircleCode code={circle.code} />
      {isMember ? <ComingSessions circleId={circle.id} isOwner={isOwner} /> : null}
      {founder ? (
        <Section icon="SEED_CIRCLE" tx="CircleDetail.seed">
          <View style={styles.founder}>
            <CircleMemberItem
              isDoctor
              item={{ user_info: founder }}
              onPress={() =>
                navigate('WorkspaceMemberDetail', { doctor_id: founder.doctor_infor?.id })
              }
            />
          </View>
        </Section>
      ) : null}
      {isMember && post ? <NewestTopicCard data={post} /> : null}
      {isMember ? <View ref={members}>{children}</View> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  sections: { gap: 16, padding: 16, paddingBottom: 8 },
  /** Its row brings the screen's margin with it. */
  founder: { marginHorizontal: -16 },
});
