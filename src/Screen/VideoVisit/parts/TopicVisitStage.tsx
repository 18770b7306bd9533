/*
 * Fills the large area of a visit with either a picture and its label, or the patient's details
 * and a request to wait. Which of the two appears depends only on whether a picture is passed, so
 * the caller decides when the waiting is over.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import { VideoTile } from '../../../meeting/VideoTile';
import type { MediaShelf } from '../../../platform/videoRooms/MediaShelf';
import { Colors } from '../../../utils/colors';
import type { VideoVisitParams } from '../routes';
import type { Picture } from './TopicVisitTile';

/**
 * The picture is spread into VideoTile, so a field added to Picture reaches that component as
 * well.
 */
type Props = {
  media: MediaShelf;
  /** Without one the patient is still awaited. */
  picture?: Picture;
  /**
   * Read only while waiting. An empty phone or address leaves out its whole line, so no gap
   * remains.
   */
  patient: VideoVisitParams['MainScreen2']['patientDetail'];
};

/** The large view of the visit. */
export const TopicVisitStage = ({ media, picture, patient }: Props) => (
  <View style={styles.stage}>
    {picture ? (
      <>
        <VideoTile {...picture} media={media} style={styles.picture}>
          <Image source={Images.NO_CAMERA} style={styles.noCamera} />
        </VideoTile>
        <Text style={styles.label}>{picture.label}</Text>
      </>
    ) : (
      <View style={styles.waiting}>
        <Text style={whiteTexts.title}>{patient.name}</Text>
        {patient.phone ? <Text style={styles.text}>{patient.phone}</Text> : null}
        {patient.address ? <Text style={styles.text}>{patient.address}</Text> : null}
        <TranslatedText tx="CallScreen2.pleaseWaiting" style={styles.text} />
      </View>
    )}
  </View>
);

/**
 * The label is positioned absolutely and thus lies over the picture; the stage centres the rest.
 */
const styles = StyleSheet.create({
  stage: { alignItems: 'center', backgroundColor: Colors.black, flex: 1, justifyContent: 'center' },
  picture: { height: '100%', width: '90%' },
  noCamera: { height: 64, width: 64 },
  label: { ...whiteTexts.strong, bottom: 12, left: 16, position: 'absolute' },
  waiting: { alignItems: 'center', gap: 8, padding: 24 },
  text: { ...whiteTexts.text, textAlign: 'center' },
});
