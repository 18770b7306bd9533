import { backEnd } from '../../api/backEnd';
import type { Me } from '../../api/records/account';
import { reload, thenReload } from '../../api/reload';
import { useScreenQuery } from '../../api/useScreenQuery';
import type { Merge } from '../../Components/forms/saveChanges';
import { meQuery } from '../../session/meQuery';
import type { FilePart } from '../../utils/files/filePart';
import { FORM_HEADERS, formDataOf } from '../../utils/files/formData';

const PROFILE = ['profile'];

/** The doctor's own record as the server has it. */
export const useProfile = ({ enabled = true } = {}) =>
  useScreenQuery({ queryKey: PROFILE, queryFn: () => backEnd().getMe(), enabled });

/** In the order in which the server takes them. */
export const profileFormOf = ({ user, address, majors, gioi_thieu, phone }: Me) => ({
  name: user.name ?? '',
  email: user.email ?? '',
  address: address ?? '',
  majors: majors ?? '',
  gioi_thieu: gioi_thieu ?? '',
  phone: phone ?? '',
});

export type ProfileForm = ReturnType<typeof profileFormOf>;

/** The server takes the whole record. Without a new picture the old one stays. */
const sendProfile = async (merge: Merge<ProfileForm>, avatar?: FilePart) => {
  const form = await merge(profileFormOf(await backEnd().getMe()));
  const body = await formDataOf([...Object.entries(form), ['avatar', avatar ?? '']]);
  return backEnd().updateProfile(body, FORM_HEADERS);
};

export const saveProfile = (...change: Parameters<typeof sendProfile>) =>
  thenReload(sendProfile(...change), () => reload(PROFILE, meQuery.queryKey));
