import { InformationManagerModule } from '../../platform/native/InformationManagerModule';
import { store } from '../../store/store';
import { JsonString } from '../../utils/text';
import { getToken, isDevelopment } from '../currentSession';
import type { Service } from '../Service';

/** Tells the phone's native side who is signed in; never about the development servers. */
export const sharedSession: Service = {
  name: 'shared session',
  follows: ({ DoctorInfoReducer }) => [DoctorInfoReducer.doctorInfo.user],
  start({ jwtToken }) {
    const { user } = store.getState().DoctorInfoReducer.doctorInfo;
    if (!user || isDevelopment()) return;
    InformationManagerModule?.getInformation((json) => {
      const shared = JsonString<{ token?: string }>(json);
      // The doctor may have left while the phone was looking it up.
      if (shared?.token === jwtToken || getToken() !== jwtToken) return;
      InformationManagerModule?.shareInformation(user.name ?? '', user.avatar ?? '', jwtToken);
    });
  },
  forget: () => InformationManagerModule?.shareInformation('', '', ''),
};
