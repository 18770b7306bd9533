/*
 * Adds the requests about the doctor's own account to a class that can already send, and returns
 * the extended class, so that such groups can be stacked. Each method only joins path, body and
 * reply type. The reply type is a claim that nothing here checks, and `backEnd()` derives from it
 * what its callers get.
 */
import type { RequestClass } from '../BaseRequest';
import type { CallerName, Me, MeAccount, PasswordForm } from '../records/account';
import type { Answer, HttpReply, Params } from '../records/reply';
import { path } from './path';

export const accountEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    /**
     * A 401 for a wrong password would raise `INVALID_TOKEN` too, when sent through `getRequest`:
     * its interceptor doesn't look at the path.
     */
    login(body: { username: string; password: string }) {
      return this.post<Answer<{ access_token: string }>>('api/auth/login', body);
    }

    getMe(params?: Params) {
      return this.get<HttpReply<Me>>('api/go/auth/doctor/mobile/v2/me', params);
    }

    getMeNonMobile(params?: Params) {
      return this.get<HttpReply<MeAccount>>('api/go/auth/doctor/v2/me', params);
    }

    changePassword(body: PasswordForm) {
      return this.post<Answer<unknown>>('api/auth/password', body);
    }

    /** `body` holds the fields of the profile and `avatar`, empty when the picture stays. */
    updateProfile(body: FormData, headers?: Record<string, string>) {
      return this.post<Answer<Me>>('api/doctor/me', body, headers);
    }

    forgotPassword(body: object) {
      return this.post<Answer<unknown>>('api/users/forgot', body);
    }

    trackPatientVisit() {
      return this.get<Answer<unknown>>('api/auth/visit');
    }

    /** `userId` is the bare account id of a caller. */
    getUserName(userId: number | string) {
      return this.get<HttpReply<CallerName>>(path`api/go/getusername/v2/${userId}`);
    }
  };
