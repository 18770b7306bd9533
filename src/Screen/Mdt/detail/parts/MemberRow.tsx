/*
 * Shows a member as a person row, with an optional note and room for buttons.
 */
import type { ReactNode } from 'react';
import { PersonRow } from '../../../../Components/lists/PersonRow';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import type { SomeMember } from '../../routes';

type Props = { member: SomeMember; note?: TextKey; children?: ReactNode };

/**
 * Empty strings fall through as well as missing values: the doctor's name comes first, then the
 * names of the two user records, then a placeholder text.
 */
export const MemberRow = ({ member: { doctor, user }, note, children }: Props) => {
  const t = useText();
  return (
    <PersonRow
      avatar={doctor?.user?.avatar || user?.avatar}
      name={doctor?.name || doctor?.user?.name || user?.name || t('common.noInformation')}
      details={[note && t(note)]}
      style={{ paddingHorizontal: 0 }}
    >
      {children}
    </PersonRow>
  );
};
