/*
 * Fills an empty list with a picture and one translated line; a caller may choose the line through
 * `tx`, and otherwise gets the one about not having joined a conference.
 */
import { Image, StyleSheet } from 'react-native';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';

export const EmptyConference = ({ tx = 'Conference.notJoinedConference' }: { tx?: TextKey }) => {
  const t = useText();
  return (
    <EmptyList
      label={t(tx)}
      imageComponent={<Image source={Images.conference_empty} style={styles.picture} />}
    />
  );
};

const styles = StyleSheet.create({ picture: { height: 250, width: 250 } });
