import { act, fireEvent, screen } from '@testing-library/react-native';

/** Presses what has this role and name, and waits for what follows at once. */
export const press = (role: string, name: string | RegExp) =>
  act(async () => {
    fireEvent.press(screen.getByRole(role, { name }));
  });
