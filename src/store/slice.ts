import type * as creators from './actions';

type Creators = typeof creators;

/** Every action record that a creator makes, and the few that none does. */
type AppAction =
  | ReturnType<Creators[keyof Creators]>
  | { type: 'SET_IS_OPEN'; param: boolean }
  | { type: 'SHOW_NEW_DEBUG'; param: boolean };

type Handlers<State> = {
  [Type in AppAction['type']]?: (
    state: State,
    action: Extract<AppAction, { type: Type }>,
  ) => Partial<State>;
};

/** A reducer from a table: each handler names the fields that change. */
export const slice =
  <State extends object>(initial: State, handlers: Handlers<State>) =>
  (state: State = initial, action: { type: string }): State => {
    const handler = handlers[action.type as AppAction['type']] as
      | ((state: State, action: { type: string }) => Partial<State>)
      | undefined;
    return handler ? { ...state, ...handler(state, action) } : state;
  };
