import { JsonString } from '../../utils/text';

type Kept<Workspace> = { doctor: number; workspace: Workspace };

const PLACE = 'workspace';

/** A tab keeps its own, also when it is reloaded. A new tab begins in the one chosen last. */
export const tabWorkspace = {
  keep(doctor: number, workspace: object) {
    const text = JSON.stringify({ doctor, workspace });
    if (text === sessionStorage.getItem(PLACE)) return;
    for (const storage of [sessionStorage, localStorage]) storage.setItem(PLACE, text);
  },
  of: <Workspace extends object>(doctor: number) =>
    [sessionStorage, localStorage]
      .map((storage) => JsonString<Kept<Workspace>>(storage.getItem(PLACE)))
      .find((kept) => kept?.doctor === doctor)?.workspace,
};
