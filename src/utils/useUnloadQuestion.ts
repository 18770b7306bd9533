/** Only a browser can be closed or reloaded under a screen. */
export const useUnloadQuestion = (_isUnsaved: boolean, _isKept?: () => boolean) => {};
