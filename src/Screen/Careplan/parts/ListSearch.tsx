import { useEffect, useState } from 'react';
import { HeaderSearch } from '../../../Components/headers/HeaderSearch';
import { useText } from '../../../i18n/useText';
import { useDebounced } from '../../../utils/useDebounced';
import type { useListSearch } from '../useListSearch';

const TYPING_PAUSE = 250;

/** Keeps what is being typed to itself: the list is drawn again for whole keywords only. */
export const ListSearch = ({ keyword, setKeyword, setOpen }: ReturnType<typeof useListSearch>) => {
  const t = useText();
  const [text, setText] = useState(keyword);
  const words = text.trim();
  const settled = useDebounced(words, words ? TYPING_PAUSE : 0);
  useEffect(() => setKeyword(settled), [settled, setKeyword]);

  return (
    <HeaderSearch
      text={text}
      placeholder={t('CareplanListNew.search')}
      onChange={setText}
      onClose={() => {
        setKeyword(words);
        setOpen(false);
      }}
    />
  );
};
