import { useEffect, useState } from 'react';

const TYPING_PAUSE = 250;

/** A search that goes on narrowing the list while its box is closed. */
export const useListSearch = () => {
  const [isOpen, setOpen] = useState(false);
  const [text, setText] = useState('');
  const [keyword, setKeyword] = useState('');

  useEffect(() => {
    const follow = setTimeout(() => setKeyword(text), text ? TYPING_PAUSE : 0);
    return () => clearTimeout(follow);
  }, [text]);

  return { isOpen, setOpen, text, setText, keyword };
};
