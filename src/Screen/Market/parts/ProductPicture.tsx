import { Photo } from '../../../Components/pictures/Photo';
import { Images } from '../../../Image/Images';

type Props = { uri?: string | null; size: number | `${number}%` };

/** A product's picture as a whole, in a square. */
export const ProductPicture = ({ uri, size }: Props) => (
  <Photo
    alt=""
    source={uri ? { uri } : Images.DON_THUOC}
    // Lists reuse their rows. Without this, the former product's picture would stay until the new
    // one is loaded.
    recyclingKey={uri}
    contentFit="contain"
    style={{ aspectRatio: 1, width: size }}
  />
);
