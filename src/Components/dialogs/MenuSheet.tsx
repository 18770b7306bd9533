import type { ComponentProps } from 'react';
import { useText } from '../../i18n/useText';
import { MenuEntry } from '../buttons/MenuEntry';
import { BottomSheet } from './BottomSheet';

type Props = {
  visible?: boolean;
  onClose: () => void;
  label?: string;
  /** Those that can't be chosen here are left out. */
  entries: (ComponentProps<typeof MenuEntry> | false | undefined)[];
};

/** What can be done with something. It has closed when that begins. */
export const MenuSheet = ({ visible = true, onClose, label, entries }: Props) => {
  const t = useText();
  return (
    <BottomSheet visible={visible} onClose={onClose} label={label ?? t('Topic.options')}>
      {entries.map(
        (entry) =>
          entry && (
            <MenuEntry
              key={entry.tx ?? entry.text}
              {...entry}
              onPress={() => {
                onClose();
                entry.onPress();
              }}
            />
          ),
      )}
    </BottomSheet>
  );
};
