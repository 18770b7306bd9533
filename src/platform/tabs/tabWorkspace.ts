/** Which workspace a browser tab is in. A phone has the app open once, and its store knows. */
export const tabWorkspace = {
  keep(_doctor: number, _workspace: object) {},
  /** Undefined when this doctor has chosen none in this browser */
  of: <Workspace extends object>(_doctor: number): Workspace | undefined => undefined,
};
