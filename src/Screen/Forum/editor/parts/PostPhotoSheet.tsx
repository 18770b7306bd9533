/*
 * Lets the user choose a post's photos from the phone, from the camera or from another picker. A
 * touch in the grid changes the list at once and checks the size afterwards, taking a photo that
 * is too large out again. The camera and the other picker close the sheet first and then add their
 * results at the end. Entries are matched by address throughout.
 */
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import type { LibraryAsset } from '../../../../chat-kit/base/nativeHandlers';
import { useText } from '../../../../i18n/useText';
import { MAX_FILE_SIZE, refuseSize } from '../../../../utils/files/fileLimits';
import { preparing } from '../../../../utils/files/preparing';
import { toggled } from '../../../../utils/toggled';
import { PhonePhotos } from '../../../Chat/shared/PhonePhotos';
import {
  addressOf,
  fromLibrary,
  isTooLarge,
  type Media,
  pickForumPhotos,
  takePhoto,
} from '../../media';

type Props = {
  visible: boolean;
  media: Media[];
  onChange: (edit: (media: Media[]) => Media[]) => void;
  onClose: () => void;
};

/** The phone's photos for a post: a touch adds one at the end, or takes it out again. */
export const PostPhotoSheet = ({ visible, media, onChange, onClose }: Props) => {
  const t = useText();
  // Makes a press handler from a picker. The list is read when the picker ends, so changes made
  // meanwhile are kept, and an empty result adds nothing.
  const addFrom = (pick: () => Promise<Media[]>) => async () => {
    onClose();
    const picked = await pick();
    onChange((former) => [...former, ...picked]);
  };
  const isPicked = (uri: string) => media.some((one) => addressOf(one) === uri);
  const toggle = async (photo: LibraryAsset) => {
    onChange((former) => toggled(former, fromLibrary(photo), addressOf));
    // `isPicked` still sees the media of the render in which the touch was made, so true means
    // that the touch has just taken the photo out and no check is needed. Only a photo just added
    // has its size checked.
    if (isPicked(photo.uri) || !(await preparing(isTooLarge(photo)))) return;
    // Filters instead of toggling: if the user took the photo out during the check, a second
    // toggle would put it back.
    onChange((former) => former.filter((one) => addressOf(one) !== photo.uri));
    refuseSize('utils.alertLargeImage');
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} label={t('Forum.addPhotos')} ownScroll>
      <PhonePhotos
        isPicked={isPicked}
        onToggle={toggle}
        onTakePhoto={addFrom(takePhoto)}
        onChooseOthers={addFrom(() => pickForumPhotos(true, MAX_FILE_SIZE))}
      />
    </BottomSheet>
  );
};
