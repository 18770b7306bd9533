/*
 * Fills the place of an empty list with a picture, a text and a button for writing a post.
 */
import { Image, StyleSheet, View } from 'react-native';
import { IconTextButton } from '../../../../Components/buttons/IconTextButton';
import { EmptyList } from '../../../../Components/lists/EmptyList';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';

type Props = {
  /** By a search or a filter, so that there may well be posts */
  isNarrowed: boolean;
  onWrite: () => void;
};

/**
 * Only the text depends on isNarrowed: a search without a match says that nothing was found, an
 * empty circle that there are no posts yet. Writing is offered in both cases.
 */
export const NoPosts = ({ isNarrowed, onWrite }: Props) => {
  const t = useText();
  return (
    <View style={styles.panel}>
      <EmptyList
        label={t(isNarrowed ? 'Forum.noResults' : 'Forum.noPosts')}
        imageComponent={
          <Image source={Images.QA_EMPTY} resizeMode="contain" style={styles.picture} />
        }
      />
      <IconTextButton icon={Images.PLUS} tx="Forum.createNow" onPress={onWrite} />
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { alignItems: 'center', paddingTop: 24 },
  picture: { height: 150, width: 200 },
});
