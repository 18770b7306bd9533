import { createContext, type ReactNode, useContext } from 'react';
import type { ChannelListSlots } from '../channelList/slots';
import type { ComposerSlots } from '../composer/slots';
import { useUnchanged } from './useUnchanged';

/** The parts of the kit that a screen may replace. Each family adds its own. */
export type Slots = ChannelListSlots & ComposerSlots;

const defaults: Partial<Slots> = {};

/** A family names its own parts once, in the file of the component that holds them all. */
export const fillSlots = (parts: Partial<Slots>) => Object.assign(defaults, parts);

const SlotsContext = createContext<Partial<Slots>>({});

type Props = { slots: Partial<Slots>; children: ReactNode };

/** Replaces parts in everything below it. */
export const SlotsProvider = ({ slots, children }: Props) => {
  const replaced = useUnchanged({ ...useContext(SlotsContext), ...slots });
  return <SlotsContext value={replaced}>{children}</SlotsContext>;
};

/** The part of this name: the nearest replacement, or the kit's own. */
export const useSlot = <Name extends keyof Slots>(name: Name) =>
  (useContext(SlotsContext)[name] ?? defaults[name]) as Slots[Name];
