import { useEffect, useState } from 'react';
import { HeaderSearch } from '../../../Components/headers/HeaderSearch';
import { useText } from '../../../i18n/useText';
import { searchWords } from '../../../utils/searchWords';
import { useSearchText } from '../../../utils/useSearchText';
import type { useListSearch } from '../useListSearch';

/** Keeps what is being typed to itself: the list is drawn again for whole keywords only. */
export const ListSearch = ({ keyword, setKeyword, setOpen }: ReturnType<typeof useListSearch>) => {
  const t = useText();
  const [text, setText] = useState(keyword);
  const words = searchWords(text);
  // An emptied field shows the whole list at once.
  const settled = useSearchText(text, words ? undefined : 0);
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
