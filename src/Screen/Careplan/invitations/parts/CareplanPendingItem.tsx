/*
 * Draws one invitation as a card: a pressable upper part with the patient, the plan's title and
 * the doctor's role and message, and below it the two answer buttons. It holds no state and sends
 * nothing itself; each press goes to a callback of the list. The card carries the patient's name
 * as its label, which tells apart the otherwise equal buttons of several cards.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { CareTeamDoctor, PersonDisease } from '../../../../api/records/carePlans';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Card } from '../../../../Components/frame/Card';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { normalize } from '../../../../utils/normalize';
import { DAY, TIME } from '../../../../utils/timeFormats';
import { pictureOf } from '../../../Patients/records';
import { invitedAsText, planTitle } from '../../records';

/**
 * place may be missing when the doctor has no row in the team; the card then leaves out his role
 * and the message but can still be opened and answered.
 */
type Props = {
  plan: PersonDisease;
  /** The doctor's own in the team */
  place?: CareTeamDoctor;
  onOpen: () => void;
  onAccept: () => void;
  onReject: () => void;
};

export const CareplanPendingItem = ({ plan, place, onOpen, onAccept, onReject }: Props) => {
  const t = useText();
  const { person, created_at, updated_at } = plan;
  // The buttons lie outside the touchable, so that pressing one answers without opening the
  // invitation as well. Long texts are cut to one or two lines to keep the cards low; the detail
  // screen has the full message.
  return (
    <Card role="group" aria-label={person?.name} style={styles.card}>
      <Touchable onPress={onOpen} style={styles.invitation}>
        <Avatar path={pictureOf(person)} fallback={Images.AVATAR} size={AVATAR} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={textStyles.quiet}>
            {updated_at ? hospitalTime(created_at).format(`${TIME}, ${DAY}`) : ''}
          </Text>
          <Text numberOfLines={1} style={textStyles.strong}>
            {person?.name}
          </Text>
          <Text numberOfLines={2} style={textStyles.text}>
            {planTitle(plan, t)}
          </Text>
          {place ? (
            <Text numberOfLines={1} style={textStyles.quiet}>
              {invitedAsText(place, t)}
            </Text>
          ) : null}
          {place?.invite_message ? (
            <Text numberOfLines={2} style={textStyles.text}>
              {place.invite_message}
            </Text>
          ) : null}
        </View>
      </Touchable>
      <View style={styles.buttons}>
        <PrimaryButton tx="CareplanPending.accept" onPress={onAccept} customStyle={styles.button} />
        <PrimaryButton
          tx="CareplanPending.reject"
          onPress={onReject}
          customStyle={[styles.button, styles.reject]}
          textStyle={styles.rejectText}
        />
      </View>
    </Card>
  );
};

/**
 * Both sizes must stay above the styles, which read them as soon as the module loads. The
 * component may stand before them, as it reads AVATAR only when it renders.
 */
const AVATAR = normalize(45);
const GAP = 12;

/**
 * The card's own gap and padding are set to 0 and its two parts bring their own, so the pressable
 * area reaches the card's edges. The buttons start where the texts do: 16 of padding, the avatar's
 * width and the gap of 12, which makes 28 plus the avatar. Changing the padding of the upper part
 * means changing that sum too.
 */
const styles = StyleSheet.create({
  card: { gap: 0, marginBottom: 12, marginHorizontal: 16, padding: 0 },
  invitation: { flexDirection: 'row', gap: GAP, padding: 16, paddingBottom: 12 },
  texts: { flex: 1, gap: 4 },
  buttons: {
    flexDirection: 'row',
    gap: 8,
    paddingBottom: 16,
    paddingLeft: 16 + AVATAR + GAP,
    paddingRight: 16,
  },
  button: { flex: 1, minHeight: 44, paddingHorizontal: 4, paddingVertical: 8 },
  reject: { backgroundColor: Colors.gray_300 },
  rejectText: { color: Colors.gray_2 },
});
