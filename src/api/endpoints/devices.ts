/*
 * Adds requests for push entries and service tokens to a given request class. The token methods
 * differ in where the string sits: some replies have it directly in `data`, others in a `token`
 * field. Callers must read the one its type names.
 */
import { getDeviceId } from '../../platform/device/deviceId';
import { settings } from '../../utils/settings';
import type { RequestClass } from '../BaseRequest';
import type { Answer, HttpReply, Params } from '../records/reply';

export type PhoneKind = 'ANDROID_DOCTOR' | 'IOS_DOCTOR';

/** The phone's push entry and the tokens of the call, chat and video services. */
export const deviceEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    async deleteToken(pushToken: string) {
      // The device's id is awaited first, so if that fails no request goes out. The capitalised
      // keys are those the request carries.
      const body = { DeviceToken: pushToken, DeviceId: await getDeviceId() };
      return this.delete<Answer<unknown>>('api/go/core/devices/token', body, undefined, false);
    }

    getTwilioAccessToken(body: { device: PhoneKind }) {
      return this.post<HttpReply<{ data: string }>>(
        'api/core/v1/twilio-voice/token',
        body,
        undefined,
        false,
      );
    }

    getTwilioChatAccessToken(body: { userType: 'DOCTOR'; device: PhoneKind }) {
      return this.post<HttpReply<{ data: string }>>('api/core/v1/twilio-conversation/token', body);
    }

    getTwilioConferenceToken(body?: object) {
      return this.post<Answer<{ token: string }>>('api/doctor/twl-video/token', body);
    }

    getChatToken(params?: Params) {
      return this.get<HttpReply<{ token: string }>>('api/go/getStream/generateToken', params);
    }

    /** The encryption service has a root of its own. */
    getVirgilSecurityToken(isDev: boolean, params?: Params) {
      // `conversationURL` is joined to the rest without a slash between, so both settings must end
      // in one. `isDev` picks the root for this call alone.
      const { conversationURL } = isDev ? settings.development : settings.production;
      return this.get<HttpReply<{ token: string }>>(
        `${conversationURL}api/go/virgilSecurity/generateToken`,
        params,
      );
    }
  };
