import { useState } from 'react';
import type { GivenId } from '../../../api/records/values';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { DocumentKind } from './records';

const routes = {
  laboratory: 'TabCLS',
  imaging: 'TabImageAnalyst',
  treatment: 'TabTreatment',
} as const;

/** Opens a record's documents: the admission sheet over the screen, all others on their own. */
export const useDocumentOpener = (id: GivenId) => {
  const { navigate } = useOwnScreen();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const open = (target: DocumentKind) => {
    if (target === 'admission') setSheetOpen(true);
    else navigate(routes[target], { id });
  };
  return { open, sheet: { id, visible: isSheetOpen, onClose: () => setSheetOpen(false) } };
};
