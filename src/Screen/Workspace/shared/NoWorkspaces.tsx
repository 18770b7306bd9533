import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';

/** A doctor's first day: no other screen leads him to his first workspace. */
export const NoWorkspaces = () => {
  const { navigate } = useOwnScreen();
  return (
    <EmptyList>
      <IconTextButton
        icon={Images.PLUS}
        tx="WorkspaceAttendScreen.title"
        onPress={() => navigate('WorkspaceAttendScreen')}
      />
    </EmptyList>
  );
};
