import { useContentWidth } from '@native-html/render';
import { createContext, use } from 'react';

/** The inner width of the table's cell around a part of the text, if there is one */
export const CellWidth = createContext<number | undefined>(undefined);

/** How wide a picture or a table may be where it stands */
export const useAvailableWidth = () => {
  const width = useContentWidth();
  return use(CellWidth) ?? width;
};
