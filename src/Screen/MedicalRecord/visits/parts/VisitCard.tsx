import { type ReactNode, useState } from 'react';
import { FoldingSection } from '../../parts/FoldingSection';

type Props = { title: string; before?: ReactNode; children: ReactNode };

/** A part of a visit's findings, open until it is closed */
export const VisitCard = (props: Props) => {
  const [isOpen, setOpen] = useState(true);
  return <FoldingSection {...props} isAccented isOpen={isOpen} onToggle={() => setOpen(!isOpen)} />;
};
