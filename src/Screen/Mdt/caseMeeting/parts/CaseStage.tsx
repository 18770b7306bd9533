/*
 * Chooses what fills the middle of the room and lays the notices and buttons around it. Slides
 * come first, then loading, then the panel for a doctor who is alone, and last the picture of a
 * person. The choice rests on the meeting object alone; the stage keeps no state, and both the
 * upright and the turned room show it.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Stage } from '../../../../meeting/Stage';
import { Colors } from '../../../../utils/colors';
import type { CaseActions } from '../slides/CaseSlide';
import { SlideView } from '../slides/SlideView';
import type { CaseMeeting } from '../useCaseMeeting';
import { AlonePanel } from './AlonePanel';
import { CaseNotices } from './CaseNotices';
import { SlideButtons } from './SlideButtons';
import { turnBetweenSlides, turnButton } from './turnButton';

/**
 * These two actions go through to SlideView unchanged, by way of the rest props.
 */
type Props = Pick<CaseActions, 'onApprove' | 'onOpenPicture'> & {
  meeting: CaseMeeting;
  isTurned: boolean;
  onTurn: () => void;
};

/** What everybody looks at: the slides, else somebody's picture */
export const CaseStage = ({ meeting, isTurned, onTurn, ...actions }: Props) => {
  const t = useText();
  const { shown, nodes, cases, isInStep, localPeer, trouble } = meeting;
  // An empty list counts as alone too: [] and [local] give true, [local, other] gives false.
  const isAlone = !nodes.some(({ peer }) => !peer.isLocal);

  const content = () => {
    if (shown.show_slide)
      return (
        <SlideView
          {...actions}
          shown={shown}
          cases={cases}
          room={meeting.room}
          day={meeting.day}
          checkins={meeting.checkins}
          onShrink={meeting.shrink}
          onReload={isTurned ? undefined : cases.refetch}
        />
      );
    // Before the doctor is in the room he sees a spinner, but not when there is trouble, which
    // CaseNotices tells above.
    if (!localPeer) return trouble ? null : <LoadingOverlay />;
    // Has to follow the check of localPeer: isAlone is also true for an empty list, so the panel
    // would otherwise show while the room is still being joined.
    if (isAlone)
      return <AlonePanel what="TwilioWebRTC.caseInformation" onOpen={meeting.openCases} />;
    return <Stage sight={meeting.sight} media={meeting.media} />;
  };

  // The slide buttons wait for both a meeting in step and loaded cases. The turn button is missing
  // only for a lone doctor in an upright room without slides; a turned room keeps it, as it is the
  // way back.
  return (
    <View style={styles.stage}>
      <CaseNotices meeting={meeting} />
      {content()}
      {shown.show_slide ? (
        <SlideButtons disabled={!isInStep || !cases.data} onTurn={meeting.turnSlide} />
      ) : null}
      {isTurned || shown.show_slide || !isAlone ? (
        <IconButton
          {...(shown.show_slide ? turnBetweenSlides : turnButton)}
          icon={Images.RESIZE}
          label={t(isTurned ? 'CaseSlides.turnBack' : 'CaseSlides.turn')}
          onPress={onTurn}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  stage: { backgroundColor: Colors.black, flex: 1 },
});
