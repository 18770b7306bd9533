import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { useText } from '../../../../i18n/useText';
import { limitSize } from '../../../../utils/files/limitSize';
import { toggled } from '../../../../utils/toggled';
import { PhotoGrid } from '../../../Chat/shared/PhotoGrid';
import { addressOf, fromLibrary, type Media, pickForumPhotos, takePhoto } from '../../media';

type Props = {
  visible: boolean;
  media: Media[];
  onChange: (edit: (media: Media[]) => Media[]) => void;
  onClose: () => void;
};

/** The phone's photos for a post: a touch adds one at the end, or takes it out again. */
export const PostPhotoSheet = ({ visible, media, onChange, onClose }: Props) => {
  const t = useText();
  const addFrom = (pick: () => Promise<Media[]>) => async () => {
    onClose();
    const picked = await pick();
    onChange((former) => [...former, ...picked]);
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} label={t('Forum.addPhotos')} ownScroll>
      <PhotoGrid
        isPicked={(uri) => media.some((one) => addressOf(one) === uri)}
        onToggle={(photo) => onChange((former) => toggled(former, fromLibrary(photo), addressOf))}
        onTakePhoto={addFrom(takePhoto)}
        onChooseOthers={addFrom(() => pickForumPhotos(true, limitSize))}
      />
    </BottomSheet>
  );
};
