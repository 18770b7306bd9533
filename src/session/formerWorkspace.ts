import { tabWorkspace } from '../platform/tabs/tabWorkspace';
import type { RootState } from '../store/rootReducer';
import { JsonString } from '../utils/text';
import { leftBehind } from './leftBehind';

type Workspace = RootState['WorkspaceReducer'];

const NAME = 'workspace';

/** The workspace in which the doctor's session has expired. He goes on there. */
export const formerWorkspace = {
  async keep(doctor: number, workspace: Workspace) {
    if (workspace.wsID) await leftBehind.write(doctor, NAME, JSON.stringify(workspace));
  },
  /** Each browser tab has been in its own. */
  async of(doctor: number) {
    const left = JsonString<Workspace>(await leftBehind.read(doctor, NAME));
    return left && (tabWorkspace.of<Workspace>(doctor) ?? left);
  },
};
