/*
 * Turns the typed code into a circle and then into a membership. Each change of `code` is trimmed
 * and measured; at the full length it enables a query keyed by that code, and its result becomes
 * `found`. `join` sends the request for `found`, and `follow` picks the message and the next
 * screen from the status that comes back.
 */
import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import type { CircleJoinResult } from '../../../api/records/circles';
import { thenReload } from '../../../api/reload';
import { READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { tell } from '../../../utils/tell';
import { reloadCircleList } from '../queries';
import { CircleMemberStatus, CODE_LENGTH } from '../records';
import { useCircleChange } from '../shared/useCircleChange';

/** The circle behind the code in the field, and the request to join it, which closes the form. */
export const useCircleJoining = (leave: (way: () => void) => void) => {
  const t = useText();
  const screen = useOwnScreen();
  const [code, setCode] = useState('');
  const { isBusy, change } = useCircleChange({ matter: 'AddCircle.joinCircle' });
  const wanted = code.trim();
  // Blanks around a pasted code don't count: `CODE_LENGTH` characters and a trailing space still
  // make a whole code.
  const isWhole = wanted.length === CODE_LENGTH;
  const search = useScreenQuery({
    ...READ_ONCE,
    queryKey: ['circle_by_code', wanted],
    // An empty list gives undefined at index 0; null makes it a plain "no such circle".
    queryFn: async () => (await backEnd().attendCircle(wanted)).data[0] ?? null,
    enabled: isWhole,
  });
  // Stays null while the code has the wrong length, whatever the query holds, so `join` can't act
  // on it.
  const found = isWhole ? search.data : null;

  // An unexpected status throws inside `change`, so the form is not left without a known outcome.
  const follow = ({ status, circle_id }: CircleJoinResult) => {
    const say = (text: string) => tell(text, { at: 'bottom' });
    if (status === CircleMemberStatus.asked) {
      say(t('circle.sentRequest'));
      leave(() => screen.replace('CircleWaiting'));
    } else if (status === CircleMemberStatus.invited) {
      say(t('circle.wasInvited'));
      leave(() => screen.replace('CircleInvitation'));
    } else if (status === CircleMemberStatus.joined) {
      say(t('circle.circleJoined'));
      leave(() => screen.replace('CircleDetail', { circle_id, isMember: true }));
    } else throw new Error('No membership came back');
  };

  // Does nothing until a circle has been found.
  const join = () => {
    if (found)
      void change(async () =>
        follow(await thenReload(backEnd().joinCircle(found.id), reloadCircleList)),
      );
  };

  return { code, setCode, isWhole, search, found, join, isBusy };
};

export type Joining = ReturnType<typeof useCircleJoining>;
