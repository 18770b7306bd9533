import { useTimePassing } from './useTimePassing';

/** Now, drawn again when a new day begins: a screen may be left open overnight. */
export const useToday = () => {
  useTimePassing('day');
  return new Date();
};
