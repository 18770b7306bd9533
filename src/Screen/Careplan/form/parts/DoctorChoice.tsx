/*
 * Shows a searchable list of doctors for both single and multiple choice. The parent owns the
 * choice and changes it in onPress, while this component keeps the search text and a copy of the
 * first choice. That copy forms the header of the list, and the query's rows follow without those
 * doctors, so nobody appears twice.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { StoredPath } from '../../../../api/records/values';
import type { Colleague } from '../../../../api/records/workspaces';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { PagedList } from '../../../../Components/lists/PagedList';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { useWorkspaceDoctors } from '../queries';
import type { TeamDoctor } from '../records';
import { PickerFrame } from './PickerFrame';
import { pickerStyles } from './pickerStyles';

/**
 * Icons by role and state; the roles of Props are the keys of this table, so a new role needs its
 * pair here.
 */
const looks = {
  radio: { on: Images.CIRCLE_CHECKED, off: Images.CIRCLE_CHECK },
  checkbox: { on: Images.SQUARE_CHECKED, off: Images.SQUARE_CHECK },
};

type Props = {
  title?: string;
  /** One doctor or several */
  role: keyof typeof looks;
  /**
   * For a radio the parent passes a list of one or none.
   */
  chosen: TeamDoctor[];
  onPress: (doctor: TeamDoctor) => void;
  button?: ReactNode;
};

/**
 * The doctors of the workspace, to choose from. Those chosen before come first: one who has left, or
 * works elsewhere, could not be taken out otherwise.
 */
export const DoctorChoice = ({ title, role, chosen, onPress, button }: Props) => {
  const t = useText();
  // Set once, on the first render, and deliberately not updated: a doctor who is unticked stays at
  // the top, where he can be ticked again, and the rows do not jump while the doctor chooses.
  const [former] = useState(chosen);
  const [search, setSearch] = useState('');
  // During a search the header is empty, so those chosen before appear only if the search finds
  // them.
  const first = search ? [] : former;
  const doctors = useWorkspaceDoctors(search);
  // Tests against first, not former. With 502 chosen before and rows 501, 502 and 503, the header
  // shows 502 and the list 501 and 503; during a search nothing is filtered out.
  const isFormer = ({ doctor }: { doctor: TeamDoctor }) => first.some(({ id }) => id === doctor.id);
  /** With his workplace, if he is in the list */
  const asListed = (one: TeamDoctor) =>
    doctors.rows?.find(({ doctor }) => doctor.id === one.id)?.doctor ?? one;
  // Used for header and list alike. The tick is decided by id, because the chosen doctor and the
  // listed one may be different objects.
  const rowOf = (doctor: ShownDoctor) => (
    <DoctorRow
      key={doctor.id}
      doctor={doctor}
      role={role}
      isActive={chosen.some(({ id }) => id === doctor.id)}
      onPress={() => onPress(doctor)}
    />
  );
  // Rows stay undefined until the query has some, so the list can tell loading from empty. If the
  // header already shows doctors, an empty view replaces the usual notice, which would contradict
  // them.
  return (
    <PickerFrame title={title ?? t('SelectDoctor.title')} onSearch={setSearch} button={button}>
      <PagedList
        pages={{ ...doctors, rows: doctors.rows?.filter((row) => !isFormer(row)) }}
        keyOf={({ doctor_id }) => doctor_id}
        role={role === 'radio' ? 'radiogroup' : undefined}
        header={<View>{first.map((doctor) => rowOf(asListed(doctor)))}</View>}
        renderRow={({ doctor }) => rowOf(doctor)}
        emptyComponent={first.length > 0 ? <View /> : undefined}
      />
    </PickerFrame>
  );
};

/** Of one chosen before less may be known. */
type ShownDoctor = TeamDoctor &
  Partial<Pick<Colleague, 'work'>> & { user?: { avatar: StoredPath | null } };

type RowProps = {
  doctor: ShownDoctor;
  role: Props['role'];
  isActive: boolean;
  onPress: () => void;
};

/**
 * The info button stands beside the touchable area, not inside it, so looking up a doctor does not
 * change the choice. Its label includes the name, as the icon would otherwise sound the same in
 * each row.
 */
const DoctorRow = ({ doctor, role, isActive, onPress }: RowProps) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  return (
    <View style={styles.row}>
      <Touchable role={role} aria-checked={isActive} onPress={onPress} style={styles.choice}>
        <Image source={looks[role][isActive ? 'on' : 'off']} style={styles.check} />
        <Avatar path={doctor.user?.avatar} fallback={Images.DOCTORDEFAULT} size={42} />
        <View style={pickerStyles.texts}>
          <Text style={pickerStyles.name}>{doctor.name}</Text>
          <Text style={pickerStyles.detail}>{doctor.work}</Text>
        </View>
      </Touchable>
      <IconButton
        icon={Images.INFO_2}
        label={`${t('components.seeDetail')}, ${doctor.name}`}
        onPress={() => navigate('WorkspaceMemberDetail', { doctor_id: doctor.id })}
        size={20}
        style={styles.info}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderBottomColor: Colors.gray_100,
    borderBottomWidth: 1,
    flexDirection: 'row',
    paddingRight: 8,
  },
  choice: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 12, padding: 16 },
  check: { height: 24, width: 24 },
  info: { height: 44, width: 44 },
});
