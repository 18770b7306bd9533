import { useState } from 'react';
import { useDebounced } from '../../../utils/useDebounced';

const PAUSE = 250;

/** The search in a sheet of options. It lasts as long as the component that holds it. */
export const useOptionSearch = () => {
  const [search, onSearch] = useState('');
  return { search, onSearch, keyword: useDebounced(search.trim(), PAUSE) };
};

export type OptionSearch = ReturnType<typeof useOptionSearch>;
