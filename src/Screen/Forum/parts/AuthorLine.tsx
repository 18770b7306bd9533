/*
 * Puts an avatar, a name and an optional time side by side, with whatever the caller passes as
 * children at the end of the row. The author alone decides between name and anonymity: without
 * one, both the path and the name are missing, so the fallback picture and the translated word for
 * anonymous step in. The expert mark depends on isExpert, so an anonymous expert still gets it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { CircleTopic } from '../../../api/records/forum';
import type { DateTime } from '../../../api/records/values';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { timeSince } from '../../../utils/timeSince';
import { useTimePassing } from '../../../utils/useTimePassing';

type Props = {
  /** Nobody, as long as he is anonymous */
  author: Pick<NonNullable<CircleTopic['user']>, 'name' | 'avatar'> | undefined;
  /** Only doctors write posts, but nothing tells a patient's comment from theirs where both do. */
  isExpert: boolean;
  createdAt?: DateTime;
  size?: number;
  /** What can be done with what he wrote */
  children?: ReactNode;
};

/** Who wrote something in the forum, and when. */
export const AuthorLine = ({ author, isExpert, createdAt, size = 40, children }: Props) => {
  const t = useText();
  // The words of timeSince are worked out while rendering, so they grow old unless something
  // renders the line again as time passes.
  useTimePassing('minute');
  return (
    <View style={styles.line}>
      <Avatar
        path={author?.avatar}
        fallback={isExpert ? Images.DOCTORDEFAULT : Images.DEFAULT_USER}
        size={size}
      />
      <View style={styles.texts}>
        <View style={styles.who}>
          <Text numberOfLines={1} style={styles.name}>
            {author ? author.name : t('Forum.anonymous')}
          </Text>
          {isExpert ? <Text style={styles.expert}>• {t('common.expert')}</Text> : null}
        </View>
        {createdAt ? (
          <Text style={textStyles.quiet}>{t('Forum.posted', { time: timeSince(createdAt) })}</Text>
        ) : null}
      </View>
      {children}
    </View>
  );
};

/**
 * Where the room is short, the name gives way and is cut to one line, while the expert mark keeps
 * its full width.
 */
const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: 10 },
  texts: { flex: 1, gap: 2 },
  who: { alignItems: 'baseline', columnGap: 4, flexDirection: 'row' },
  expert: { ...textStyles.quiet, flexShrink: 0 },
  name: { ...textStyles.strong, flexShrink: 1 },
});
