import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { isOwnText } from '../i18n/isOwnText';

/**
 * Names the browser's page after the screen, as long as that is in front, but after no patient: the
 * browser's history keeps all titles for whoever comes next.
 */
export const usePageTitle = (title = '') => {
  const navigation = use(NavigationContext);
  const shown = isOwnText(title) ? title : undefined;
  useEffect(() => navigation?.setOptions({ title: shown }), [navigation, shown]);
};
