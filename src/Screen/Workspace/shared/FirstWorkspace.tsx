import { Loaded } from '../../../Components/lists/Loaded';
import { useFirstWorkspace } from '../../../session/useFirstWorkspace';
import { NoWorkspaces } from './NoWorkspaces';

/** Stands where a workspace is needed, until the doctor belongs to one. */
export const FirstWorkspace = () => (
  <Loaded query={useFirstWorkspace()}>{() => <NoWorkspaces />}</Loaded>
);
