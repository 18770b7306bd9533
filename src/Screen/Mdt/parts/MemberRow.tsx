import type { ReactNode } from 'react';
import { PersonRow } from '../../../Components/lists/PersonRow';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { memberName } from '../records';
import type { SomeMember } from '../routes';

type Props = { member: SomeMember; note?: TextKey; isAbsent?: boolean; children?: ReactNode };

export const MemberRow = ({ member, note, isAbsent, children }: Props) => {
  const t = useText();
  return (
    <PersonRow
      avatar={member.doctor?.user?.avatar || member.user?.avatar}
      name={memberName(member) || t('common.noInformation')}
      // Two lines, because people are called by the last word of a Vietnamese name, which must not
      // be cut off.
      nameLines={2}
      details={[note && t(note), isAbsent ? t('DisciplinaryScreen.notIn') : null]}
      style={{ paddingHorizontal: 0 }}
    >
      {children}
    </PersonRow>
  );
};
