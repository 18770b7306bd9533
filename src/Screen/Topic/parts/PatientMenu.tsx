/*
 * Lays a small menu over its parent, with ways to the patient's details and to the files of the
 * topic. It has no state of its own: the caller shows it by rendering it and takes it away in
 * `onClose`, which the backdrop and both entries call.
 */
import { StyleSheet, View } from 'react-native';
import type { GivenId } from '../../../api/records/values';
import { MenuEntry } from '../../../Components/buttons/MenuEntry';
import { Backdrop } from '../../../Components/dialogs/Backdrop';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';

/**
 * Without `personId` the first entry is shown faint and can't be pressed; the second doesn't
 * depend on it.
 */
type Props = { topicId?: GivenId; personId?: GivenId; patient?: string; onClose: () => void };

/** Lies below the header, over the thread. */
export const PatientMenu = ({ topicId, personId, patient, onClose }: Props) => {
  const { navigate } = useOwnScreen();
  return (
    <View style={styles.cover}>
      <Backdrop color={Colors.shade_8} onPress={onClose} />
      <View style={styles.box}>
        <MenuEntry
          icon={Images.INFO_2}
          tx="TopicDetail.PatientInfo"
          disabled={!personId}
          onPress={() => {
            // Closed first, so that the menu no longer covers the thread when the doctor comes
            // back.
            onClose();
            if (personId) navigate('PatientDetailScreen', { user_id: personId });
          }}
        />
        <MenuEntry
          icon={Images.PAGE}
          tx="TopicDetail.PhotoAttach"
          onPress={() => {
            onClose();
            navigate('TopicMedia', { TopicId: topicId, patient });
          }}
        />
      </View>
    </View>
  );
};

/**
 * The cover fills its parent and its `zIndex` lifts it above the siblings. The box is drawn after
 * the backdrop, so a press on an entry doesn't land on the backdrop and close the menu.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1 },
  box: {
    backgroundColor: Colors.white,
    borderRadius: 12,
    boxShadow: '0 8px 24px rgba(16, 24, 40, 0.16)',
    position: 'absolute',
    right: 12,
    top: 64,
  },
});
