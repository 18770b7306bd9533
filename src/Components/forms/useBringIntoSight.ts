import { type ComponentRef, createContext, use } from 'react';
import type { View } from 'react-native';

export type Place = ComponentRef<typeof View> | null;

/** What `FormScroll` does for the fields in it */
export const FormPlace = createContext<(place: Place) => void>(() => {});

/** Gives a function that scrolls a form until this part of it is seen, as far as it must. */
export const useBringIntoSight = () => use(FormPlace);
