/*
 * Puts a header and the given children on a coloured ScreenFrame, with the header's close action
 * going back.
 */
import type { ReactNode } from 'react';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import BackTitleHeader from '../../../Components/headers/BackTitleHeader';
import type { TextKey } from '../../../i18n/textKey';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { getColor } from '../../../utils/colors';

/**
 * `tx` is a text key and `title` is finished text. Both are optional and travel on to the header
 * together through the rest spread.
 */
type Props = { tx?: TextKey; title?: string; children: ReactNode };

/** What the older monitoring screens stand in. */
export const OlderFrame = ({ children, ...title }: Props) => {
  const { goBack } = useOwnScreen();
  return (
    <ScreenFrame style={{ backgroundColor: getColor('main-bg-color') }}>
      <BackTitleHeader {...title} onClose={goBack} />
      {children}
    </ScreenFrame>
  );
};
