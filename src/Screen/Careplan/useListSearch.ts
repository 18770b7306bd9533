import { useState } from 'react';
import { useDebounced } from '../../utils/useDebounced';

const TYPING_PAUSE = 250;

/** A search that goes on narrowing the list while its box is closed. */
export const useListSearch = () => {
  const [isOpen, setOpen] = useState(false);
  const [text, setText] = useState('');
  const keyword = useDebounced(text.trim(), text ? TYPING_PAUSE : 0);
  return { isOpen, setOpen, text, setText, keyword };
};
