/*
 * Lists the members of the workspace whose `id` is in the route, with a search bar on top. The
 * typed text lives here: the bar changes it, `searchWords` prepares it, and `useWorkspaceMembers`
 * has the result in its query key, so that another search loads other pages.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { PagedList } from '../../../Components/lists/PagedList';
import { Colors } from '../../../utils/colors';
import { searchWords } from '../../../utils/searchWords';
import { showAlert } from '../../../utils/showAlert';
import { useWorkspaceMembers } from '../queries';
import type { WorkspaceParams } from '../routes';
import { DoctorRow } from '../shared/DoctorRow';
import { MemberSearchBar } from './MemberSearchBar';

/** The doctors of any workspace, the newest first. */
export default function WorkspaceMemberList() {
  const { id } = useRoute<RouteProp<WorkspaceParams, 'WorkspaceMemberList'>>().params ?? {};
  const [search, setSearch] = useState('');
  // Hooks have to run in every render, so this one is called without an id, too; the query is then
  // disabled.
  const members = useWorkspaceMembers(id, searchWords(search));

  useEffect(() => {
    if (!id) showAlert('common.alertContent.alertWorkspace');
  }, [id]);

  // The bar stays even without an id. Inside `renderRow`, `id` is the doctor's and hides the
  // workspace's. An empty account name gives way to the email, and that to the clinic's own name
  // for the doctor.
  return (
    <ScreenFrame>
      <MemberSearchBar search={search} onSearch={setSearch} />
      <View style={styles.line} />
      {id ? (
        <PagedList
          pages={members}
          keyOf={(member) => member.id}
          renderRow={({ doctor: { id, name, user } }) => (
            <DoctorRow
              doctorId={id}
              avatar={user?.avatar}
              name={user?.name || user?.email || name}
            />
          )}
        />
      ) : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  line: { backgroundColor: Colors.gray_300, height: StyleSheet.hairlineWidth },
});
