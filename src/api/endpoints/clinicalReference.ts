/*
 * Adds read requests for medical articles to a given request class. A search goes from suggestions
 * to a page of results, then by `slug` to an article's HTML and its citations, and by `id` to
 * grades and graphics. All replies share one envelope with `data` and an optional `error`.
 */
import type { RequestClass } from '../BaseRequest';
import type { UtdCitations, UtdGraphics, UtdSearchPage } from '../records/clinicalReference';
import type { HttpReply } from '../records/reply';

/**
 * `error` is `unknown`, so the compiler makes callers narrow it before reading anything from it.
 */
type Body<Data> = HttpReply<{ data: Data; error?: unknown }>;

/** Medical articles to look things up in. */
export const clinicalReferenceEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getUTDSearchSuggestions(params: { keyword: string; limit: number }) {
      return this.get<Body<{ searchTerms: string[] }>>('api/go/uptodate/auto_complete', params);
    }

    /** `searchOffset` is the page, from 1. */
    getUTDSearchResult(params: {
      keyword: string;
      max: number;
      searchOffset: number;
      language: 'en';
    }) {
      return this.get<Body<UtdSearchPage>>('api/go/uptodate/search', params);
    }

    getUTDDetail(params: { slug: string }) {
      return this.get<Body<{ bodyHtml: string }>>('api/go/uptodate/detail', params);
    }

    getUTDCitation(params: { slug: string; citation_range: string }) {
      return this.get<Body<UtdCitations>>('api/go/uptodate/citation', params);
    }

    getUTDGrade(params: { id: string }) {
      return this.get<Body<{ gradeHtml: string }>>('api/go/uptodate/grade', params);
    }

    /** The back end reads several ids only as one plain `id` each. */
    getUTDGraphic({ id = [] }: { id?: (number | string)[] }) {
      // Builds the query by hand to repeat the key: `[3, 'a b']` becomes `id=3&id=a%20b`. An empty
      // or absent list gives an empty string, and the `&&` below then leaves out the question mark
      // too.
      const query = id.map((each) => `id=${encodeURIComponent(each)}`).join('&');
      return this.get<Body<UtdGraphics>>(`api/go/uptodate/graphic${query && `?${query}`}`);
    }
  };
