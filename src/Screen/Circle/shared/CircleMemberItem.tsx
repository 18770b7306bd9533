import type { ReactNode } from 'react';
import { PersonRow } from '../../../Components/lists/PersonRow';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { CircleMemberRole } from '../records';
import { avatarOf, memberTexts, type ShownMember } from './memberTexts';

type Props = {
  item: ShownMember;
  /** Only doctors have a profile to open. */
  isDoctor?: boolean;
  onPress?: () => void;
  /** Marks the admins. */
  showRole?: boolean;
  /** What can be done about him */
  children?: ReactNode;
};

/** Somebody in a circle or a conference room. */
export const CircleMemberItem = ({ item, isDoctor, onPress, showRole, children }: Props) => {
  const t = useText();
  const { name, job, workplace } = memberTexts(item);
  return (
    <PersonRow
      avatar={avatarOf(item)}
      fallback={isDoctor ? Images.DOCTORDEFAULT : Images.DEFAULT_USER}
      role={showRole && item.role === CircleMemberRole.admin ? t('circle.admin') : undefined}
      name={name}
      details={[job, workplace]}
      onPress={isDoctor ? onPress : undefined}
    >
      {children}
    </PersonRow>
  );
};
