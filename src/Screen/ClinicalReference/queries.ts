import { backEnd } from '../../api/backEnd';
import { usePages } from '../../api/pages';
import { useScreenQuery } from '../../api/useScreenQuery';
import { Constant } from '../../utils/Constant';
import { recentSearchesAt } from '../../utils/recentSearches';

export const recentTerms = recentSearchesAt(Constant.UPTODATE_RECENTSEARCH);

export const useSuggestedTerms = (keyword: string) =>
  useScreenQuery({
    queryKey: ['UTDSearchSuggestions', keyword],
    queryFn: async () => {
      const { data } = await backEnd().getUTDSearchSuggestions({ keyword, limit: 10 });
      return data?.searchTerms ?? [];
    },
    enabled: !!keyword,
  });

export const useFoundTopics = (keyword: string) =>
  usePages({
    queryKey: ['UTDSearchResult', keyword],
    load: async (searchOffset) => {
      const search = { keyword, max: 10, searchOffset, language: 'en' } as const;
      const { data } = await backEnd().getUTDSearchResult(search);
      return { data: data?.searchResults ?? [], page: data?.page };
    },
  });

export const useReferenceTopic = (slug: string) =>
  useScreenQuery({
    queryKey: ['UTDDetail', slug],
    queryFn: async () => (await backEnd().getUTDDetail({ slug })).data ?? null,
  });

export const useCitations = (slug: string, range: string) =>
  useScreenQuery({
    queryKey: ['UTDDetailCitation', slug, range],
    queryFn: async () =>
      (await backEnd().getUTDCitation({ slug, citation_range: range })).data ?? null,
  });

export const useGrade = (id: string) =>
  useScreenQuery({
    queryKey: ['UTDGrade', id],
    queryFn: async () => (await backEnd().getUTDGrade({ id })).data ?? null,
  });

export const useGraphics = (id: string[]) =>
  useScreenQuery({
    queryKey: ['UTDGraphic', id],
    queryFn: async () => (await backEnd().getUTDGraphic({ id })).data?.graphics ?? [],
  });
