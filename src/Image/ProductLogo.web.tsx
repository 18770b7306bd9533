import { Colors } from '../utils/colors';
import { productLogoShape as logo } from './productLogoShape';

/** Browsers draw shapes themselves, so the first screen needn't bring the package that does. */
export const ProductLogo = () => (
  <svg width={logo.width} height={logo.height} aria-hidden>
    <rect {...logo.square} fill={Colors.blue_5} />
    <path
      d={logo.strokes.join('')}
      fill="none"
      stroke={Colors.white}
      strokeLinecap="round"
      strokeWidth={logo.strokeWidth}
    />
    <circle {...logo.dot} fill={Colors.white} />
  </svg>
);
