/*
 * Asks for a sorting or a layout with the same dialog, where the tool decides the title, and hands
 * the picked item on when confirmed.
 */
import { useState } from 'react';
import { capitalised } from '../../../../utils/text';
import { MenuChoice } from './MenuChoice';
import { Question } from './Question';
import type { ListStyle, ToolProps } from './RoomTool';

const titles = { sorting: 'Sorting Style', layout: 'Layout Style' };

/** How those in the room are put in order, or laid out */
export const ChangeListStyle = ({
  tool,
  data,
  selectedItem = 'None',
  onItemSelected,
  onClose,
}: ToolProps & ListStyle) => {
  // A draft that starts from the current item. Names are capitalised only for display;
  // onItemSelected gets the item as it stands in the data.
  const [item, setItem] = useState(selectedItem);
  return (
    <Question title={titles[tool]} onClose={onClose} onChange={() => onItemSelected(item)}>
      <MenuChoice
        label={titles[tool]}
        options={data}
        chosen={[item]}
        textOf={capitalised}
        onChoose={setItem}
      />
    </Question>
  );
};
