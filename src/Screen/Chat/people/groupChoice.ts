import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import type { ChatUser } from '../../../platform/chat/records';
import { toggledById } from '../../../utils/toggled';

/** Who is to belong to the new group, on both screens that make it */
const choice = createStore<{ users: ChatUser[] }>(() => ({ users: [] }));

export const toggleUser = (user: ChatUser) =>
  choice.setState(({ users }) => ({ users: toggledById(users, user) }));

export const useGroupChoice = () => useStore(choice, ({ users }) => users);

/** For the first of the screens: the next group begins with nobody. */
export const useNewChoice = () => useEffect(() => () => choice.setState({ users: [] }), []);
