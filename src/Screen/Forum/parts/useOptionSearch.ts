import { useState } from 'react';
import { useSearchText } from '../../../utils/useSearchText';

/** The search in a sheet of options. It lasts as long as the component that holds it. */
export const useOptionSearch = () => {
  const [search, onSearch] = useState('');
  return { search, onSearch, keyword: useSearchText(search) };
};

export type OptionSearch = ReturnType<typeof useOptionSearch>;
