let signOuts = 0;

/** Said at each sign-out: what is still on its way then opens for nobody. */
export const dropLoading = () => {
  signOuts += 1;
};

/** Called before a file is loaded to be shown; the answer tells later whether its doctor is still there. */
export const beginLoading = () => {
  const begun = signOuts;
  return () => begun === signOuts;
};
