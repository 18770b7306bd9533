import type { OwnScreen } from '../../navigation/useOwnScreen';
import { setLoading } from '../../store/actions';
import { store } from '../../store/store';
import { openFile } from '../Viewers/shared/openFile';

const showLoading = (isLoading: boolean) => void store.dispatch(setLoading(isLoading));

/** Opens what the hospital has stored as a file, whatever its kind. */
export const openPaper = (screen: OwnScreen, url: string, title: string, patient?: string) =>
  openFile(screen, { url, title, patient }, showLoading);
