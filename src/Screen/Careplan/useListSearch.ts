import { useState } from 'react';

/** A search that goes on narrowing the list while its box is closed. */
export const useListSearch = () => {
  const [isOpen, setOpen] = useState(false);
  const [keyword, setKeyword] = useState('');
  return { isOpen, setOpen, keyword, setKeyword };
};
