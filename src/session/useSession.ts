import { useAppSelector } from '../store/store';

/** Whoever is signed in; code without a screen asks `currentSession`. */
export const useSession = () => useAppSelector((state) => state.authStackReducer.auth_stack);
