/*
 * Keeps the ward filter per workspace, reading and writing it through `ownChoices`. State holds
 * the filter with its workspace, and changes show at once while the writing goes on behind.
 */
import { useEffect, useState } from 'react';
import type { Id } from '../../../api/records/values';
import { ownChoices } from '../../../session/ownChoices';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { Constant } from '../../../utils/Constant';
import { everyday, type SpanName, spans, type WardFilter } from './records';

const { DATE, STATUES, LOCATIONS } = Constant.FILTER_STORAGE;

const numbersIn = (text: string) =>
  text
    .split(',')
    .filter(Boolean)
    .map(Number)
    .filter((number) => !Number.isNaN(number));

const isSpan = (text: string | null): text is SpanName => !!text && text in spans;

/**
 * One text per part of the filter, with the workspace in its name; `read` and `write` rely on this
 * order.
 */
const places = (clinic: Id | null) => [DATE, STATUES, LOCATIONS].map((name) => `${name}_${clinic}`);

const read = async (clinic: Id | null): Promise<WardFilter> => {
  const [span = null, states = null, floors = null] = await Promise.all(
    places(clinic).map(ownChoices.read),
  );
  // Null brings the default, but '' was written for a cleared list and gives [], which means all.
  return {
    span: isSpan(span) ? span : everyday.span,
    states: states === null ? everyday.states : numbersIn(states),
    floors: floors === null ? everyday.floors : numbersIn(floors),
  };
};

const write = ({ span, states, floors }: WardFilter, clinic: Id | null) => {
  const texts = [span, states.join(), floors.join()];
  places(clinic).forEach((place, index) => {
    void ownChoices.write(place, texts[index] ?? '');
  });
};

/** What the doctor wants to see of the current workspace's ward; nothing until it is read. */
export const useWardFilter = () => {
  const clinic = useWorkspaceId();
  const [kept, keep] = useState<{ clinic: Id | null; filter: WardFilter }>();

  useEffect(() => {
    // Keeps a slow read for a former workspace from replacing the current one's filter.
    let isCurrent = true;
    read(clinic).then((filter) => isCurrent && keep({ clinic, filter }));
    return () => {
      isCurrent = false;
    };
  }, [clinic]);

  // Gives undefined from the first render after a switch, before the effect has read anything.
  const filter = kept?.clinic === clinic ? kept.filter : undefined;
  const change = (changes: Partial<WardFilter>) => {
    // Without this, a partial change made too early would have no filter to complete it.
    if (!filter) return;
    const changed = { ...filter, ...changes };
    keep({ clinic, filter: changed });
    write(changed, clinic);
  };
  return [filter, change] as const;
};
