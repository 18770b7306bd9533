/*
 * Draws the head of the member list, with buttons for inviting people and tabs for the groups. The
 * circle and whether the doctor owns it decide which of both appear. The chosen tab belongs to the
 * parent, which hears of a change through `onTab`.
 */
import { StyleSheet, View } from 'react-native';
import type { Circle } from '../../../../api/records/circles';
import { ALREADY_READ } from '../../../../api/useScreenQuery';
import { OutlinedButton } from '../../../../Components/buttons/OutlinedButton';
import { Section } from '../../../../Components/frame/Section';
import { ScrollTabs } from '../../../../Components/headers/ScrollTabs';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { withAnyCount } from '../../../../utils/counts';
import { useCircleStatistic } from '../../queries';
import { type CircleMemberTab, CircleType, memberTabs, tabsFor } from '../../records';
import type { InviteActions } from '../useInviteActions';

type Props = {
  circle: Circle;
  isOwner: boolean;
  tab: CircleMemberTab;
  onTab: (tab: CircleMemberTab) => void;
  invite: InviteActions;
};

type Button = { tx: TextKey; onPress: () => void };

/**
 * In a circle that isn't open only the owner may invite, and he invites doctors. In an open one
 * everybody gets the button for patients, and the owner gets the one for specialists before it.
 * 'circle.addMember' therefore leads to different screens depending on the type. The texts within
 * one result must differ, since they serve as keys.
 */
const buttonsFor = ({ type }: Circle, isOwner: boolean, invite: InviteActions): Button[] => {
  if (type !== CircleType.open)
    return isOwner ? [{ tx: 'circle.addMember', onPress: invite.doctors }] : [];
  const patients: Button = { tx: 'circle.addMember', onPress: invite.patients };
  return isOwner ? [{ tx: 'circle.addExpert', onPress: invite.specialists }, patients] : [patients];
};

/** Above the members: whom to invite, and the groups that they are in. */
export const MembersHead = ({ circle, isOwner, tab, onTab, invite }: Props) => {
  const t = useText();
  const { data: counts } = useCircleStatistic(circle.id, ALREADY_READ);
  // `counts` is undefined until the statistic is there, and withAnyCount then gets undefined
  // instead of a number.
  const tabs = tabsFor(circle, isOwner).map((id) => {
    const { title, count } = memberTabs[id];
    return { id, title: withAnyCount(t(title), counts?.[count]) };
  });
  // May be empty, and then the row is left out. The tabs are left out too if there is just one, as
  // it offers no choice.
  const buttons = buttonsFor(circle, isOwner, invite);
  return (
    <Section tx="common.participant">
      {buttons.length ? (
        <View style={styles.buttons}>
          {buttons.map(({ tx, onPress }) => (
            <OutlinedButton key={tx} tx={tx} onPress={onPress} customStyle={styles.button} />
          ))}
        </View>
      ) : null}
      {tabs.length > 1 ? <ScrollTabs tabs={tabs} current={tab} onChange={onTab} /> : null}
    </Section>
  );
};

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
