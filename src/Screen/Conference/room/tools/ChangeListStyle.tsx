import { useState } from 'react';
import { Choice } from './Choice';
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
  const [item, setItem] = useState(selectedItem);
  return (
    <Question title={titles[tool]} onClose={onClose} onChange={() => onItemSelected(item)}>
      <Choice isMenu label={titles[tool]} options={data} chosen={[item]} onChoose={setItem} />
    </Question>
  );
};
