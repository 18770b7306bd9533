import { useEffect } from 'react';
import { SendbirdAPI } from '../../platform/hospitalChat/SendbirdAPI';
import { getSendBirdToken } from '../../store/actions';
import { OrganizationId } from '../../store/OrganizationId';
import type { DoctorInfo, SendbirdToken } from '../../store/records';
import { store, useAppDispatch, useAppSelector } from '../../store/store';
import { useOnlineSession } from './useOnlineSession';

const MARGIN = 10 * 60_000;

/** A token is renewed before it runs out. */
export const needsToken = (
  { sendBirdToken, sendBirdTokenExpiresAt }: SendbirdToken,
  now = Date.now(),
) => !sendBirdToken || !(new Date(sendBirdTokenExpiresAt ?? 0).getTime() > now + MARGIN);

/** The hospitals whose web chat sends push messages to the app; the first membership counts. */
export const hasHospitalChat = (memberships: DoctorInfo['org_member']) => {
  const organization = Number(memberships?.[0]?.org_id);
  return organization === OrganizationId.BV_ISKAR || organization === OrganizationId.BV_OMBRA_1;
};

/** Keeps the doctor's user of the hospitals' web chat ready; there is none on development servers. */
export const useSendbird = () => {
  const dispatch = useAppDispatch();
  const session = useOnlineSession();
  const isProduction = useAppSelector((state) => !state.APIReducer.baseURL.includes('dev'));
  const hasToken = useAppSelector((state) => !!state.authStackReducer.sendBirdToken);
  const hasPushes = useAppSelector((state) =>
    hasHospitalChat(state.DoctorInfoReducer.doctorInfo.org_member),
  );
  const user = hasToken && session ? String(session.userID) : undefined;

  useEffect(() => {
    if (session && isProduction && needsToken(store.getState().authStackReducer))
      dispatch(getSendBirdToken());
  }, [session, isProduction, dispatch]);

  useEffect(() => {
    if (user) SendbirdAPI.updateMetadata(user, store.getState().WorkspaceReducer.wsID);
  }, [user]);

  useEffect(() => {
    if (user && hasPushes && isProduction) SendbirdAPI.addToken(user);
  }, [user, hasPushes, isProduction]);
};
