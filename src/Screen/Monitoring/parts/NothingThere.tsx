/*
 * Draws an empty list with one fixed picture and the text of the given key, so that each caller
 * can say in its own words what isn't there.
 */
import { Image } from 'react-native';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';

/** Stands for medicines, results and documents that nobody has added. */
export const NothingThere = ({ tx }: { tx: TextKey }) => {
  const t = useText();
  return (
    <EmptyList
      label={t(tx)}
      imageComponent={
        <Image
          source={Images.DOCUMENT_EMPTY}
          resizeMode="contain"
          style={{ height: 175, width: 235 }}
        />
      }
    />
  );
};
