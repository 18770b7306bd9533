/** A phone shows no title but the screen's own. */
export const usePageTitle = (_title?: string) => {};
