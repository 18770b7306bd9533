/*
 * Describes the pages of a topic search and a topic's citations and graphics; every list in them
 * may be absent, so readers need a fallback.
 */
import type { PageInfo } from './reply';

export type UtdSearchResult = {
  id: string;
  /** May hold HTML, as the snippet does. */
  title: string;
  snippet: string;
  /** "/contents/<slug>?search=<term>&…" */
  url: string;
};

export type UtdSearchPage = { searchResults?: UtdSearchResult[]; page: PageInfo };

export type UtdCitation = {
  index: number;
  links?: { label: string }[];
  abstractTexts?: { text: string }[];
  /**
   * Required, unlike `abstractTexts`: a citation without an abstract still has its title and
   * authors.
   */
  abstractInfo: {
    title: string;
    authors: string;
    source: string;
    affiliation: string;
    pmid: string;
  };
};

export type UtdCitations = {
  topicInfo: { translatedTopicInfos?: { title: string }[] };
  citations?: UtdCitation[];
};

export type UtdGraphics = { graphics?: { index: number; imageHtml: string }[] };
