/*
 * The reading side of the reference: each hook ties one back-end call to a key that contains the
 * call's changing arguments, so results for different terms or topics aren't mixed up. An argument
 * added to a call therefore has to go into its key as well. Search results come through usePages,
 * piece by piece; the others load in one go.
 */
import { backEnd } from '../../api/backEnd';
import { usePages } from '../../api/pages';
import { READ_ONCE, useScreenQuery } from '../../api/useScreenQuery';
import { recentSearchesAt } from '../../session/recentSearches';
import { Constant } from '../../utils/Constant';

export const recentTerms = recentSearchesAt(Constant.UPTODATE_RECENTSEARCH);

export const useSuggestedTerms = (keyword: string) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['UTDSearchSuggestions', keyword],
    // An empty keyword sends no request, as enabled is false then. A reply without terms becomes
    // an empty list, so callers can go through it unchecked.
    queryFn: async () => {
      const found = await backEnd().getUTDSearchSuggestions({ keyword, limit: 10 });
      return found?.searchTerms ?? [];
    },
    enabled: !!keyword,
  });

export const useFoundTopics = (keyword: string) =>
  usePages({
    ...READ_ONCE,
    queryKey: ['UTDSearchResult', keyword],
    // usePages supplies the offset, and one call asks for at most 10 results. The empty object
    // stands in for a missing reply, which then gives an empty page instead of an error while
    // destructuring.
    load: async (searchOffset) => {
      const search = { keyword, max: 10, searchOffset, language: 'en' } as const;
      const { searchResults, page } = (await backEnd().getUTDSearchResult(search)) ?? {};
      return { data: searchResults ?? [], page };
    },
  });

export const useReferenceTopic = (slug: string) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['UTDDetail', slug],
    queryFn: () => backEnd().getUTDDetail({ slug }),
  });

export const useCitations = (slug: string, range: string) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['UTDDetailCitation', slug, range],
    queryFn: () => backEnd().getUTDCitation({ slug, citation_range: range }),
  });

export const useGrade = (id: string) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['UTDGrade', id],
    queryFn: () => backEnd().getUTDGrade({ id }),
  });

/**
 * One request carries the whole list, such as ['101', '102'], and only the graphics are taken out
 * of the reply.
 */
export const useGraphics = (id: string[]) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['UTDGraphic', id],
    queryFn: async () => (await backEnd().getUTDGraphic({ id }))?.graphics ?? [],
  });
