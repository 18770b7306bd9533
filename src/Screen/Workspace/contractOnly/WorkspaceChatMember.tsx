/*
 * Shows the name, the description and the members of the circle whose conversation is given by
 * `channelId` in the route. `useCircleOfConversation` finds the circle and its members, `Loaded`
 * passes the result on, and a list draws a row for each member. `Head` is the list's header and
 * not a sibling above it, so that it scrolls away with the rows.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { FlatList, Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import type { Circle } from '../../../api/records/circles';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../Components/lists/Loaded';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { withCount } from '../../../utils/counts';
import { padNumber } from '../../../utils/padNumber';
import { showAlert } from '../../../utils/showAlert';
import type { WorkspaceParams } from '../routes';
import { DoctorRow } from '../shared/DoctorRow';
import { useCircleOfConversation } from './queries';

/** The circle behind a group conversation of the older chat. */
export default function WorkspaceChatMember() {
  const t = useText();
  // Without parameters the fallback leaves `channelId` undefined, for which the query answers null
  // without a request.
  const { channelId } = useRoute<RouteProp<WorkspaceParams, 'WorkspaceChatMember'>>().params ?? {};
  const group = useCircleOfConversation(channelId);
  // True for a circle that was found but has no id, the case in which the query returns an empty
  // member list without asking for one.
  const isUnknown = !!group.data && !group.data.circle.id;

  // Alerting is a side effect and has to stay out of rendering. The flag as the only dependency
  // keeps further renders from repeating the alert.
  useEffect(() => {
    if (isUnknown) showAlert('common.alertContent.alertCircle');
  }, [isUnknown]);

  // The optional chaining covers a null result: the list gets no rows, the header no name, and the
  // count is 0. `memberCount` comes after the spread, so that no field of the circle can replace
  // it.
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('WorkspaceChatMember.groupInformation')} />
      <Loaded query={group}>
        {(found) => (
          <FlatList
            data={found?.members}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item: { user } }) => (
              <DoctorRow
                doctorId={user?.doctor?.id}
                avatar={user?.avatar}
                name={user?.name || user?.email}
              />
            )}
            ListHeaderComponent={
              <Head {...found?.circle} memberCount={found?.members.length ?? 0} />
            }
          />
        )}
      </Loaded>
    </ScreenFrame>
  );
}

/**
 * Name and description are optional because the header may be drawn without a circle, when the
 * spread adds nothing.
 */
type HeadProps = Partial<Pick<Circle, 'name' | 'description'>> & { memberCount: number };

/**
 * An empty description is treated like a missing one, since `||` is used: the translated label
 * stands in its place.
 */
const Head = ({ name, description, memberCount }: HeadProps) => {
  const t = useText();
  return (
    <View style={styles.head}>
      <Text role="heading" style={textStyles.title}>
        {name}
      </Text>
      <Heading icon={Images.CHAT_DESCRIPTION} text={t('WorkspaceChatMember.description')} />
      <Text style={textStyles.text}>{description || t('WorkspaceChatMember.description')}</Text>
      <Heading
        icon={Images.CHAT_MEMBERS}
        text={withCount(t('common.participant'), padNumber(memberCount, 2))}
      />
    </View>
  );
};

/**
 * One labelled line with an icon. The heading role belongs to the circle's name alone; these lines
 * are plain text.
 */
const Heading = ({ icon, text }: { icon: ImageSourcePropType; text: string }) => (
  <View style={styles.heading}>
    <Image source={icon} style={styles.icon} />
    <Text style={textStyles.link}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  head: { gap: 12, padding: 16 },
  heading: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  icon: { height: 20, width: 20 },
});
