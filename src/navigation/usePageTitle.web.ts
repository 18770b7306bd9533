import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';

/** Names the browser's page after the screen, as long as that is in front. */
export const usePageTitle = (title?: string) => {
  const navigation = use(NavigationContext);
  useEffect(() => navigation?.setOptions({ title }), [navigation, title]);
};
