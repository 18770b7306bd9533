import { Photo } from '../../../Components/pictures/Photo';
import { Images } from '../../../Image/Images';

type Props = { uri?: string | null; size: number | `${number}%` };

/** A product's picture as a whole, in a square. */
export const ProductPicture = ({ uri, size }: Props) => (
  <Photo
    alt=""
    source={uri ? { uri } : Images.DON_THUOC}
    // A list uses its rows again: the last product's picture mustn't stand there meanwhile.
    recyclingKey={uri}
    contentFit="contain"
    style={{ aspectRatio: 1, width: size }}
  />
);
