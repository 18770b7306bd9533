import { isEmailAddress } from '../../src/utils/emailAddress.ts';
import { accountByEmail } from '../doctors/accounts.ts';
import { type Call, envelope, open, type Requests, refusal } from '../router.ts';
import {
  endSessions,
  grantTokens,
  renewTokens,
  startSession,
  takeBackTokens,
} from '../sessions.ts';
import { isPassword } from './passwords.ts';

const signIn = (call: Call) => {
  const [username, password] = [String(call.body.username ?? ''), String(call.body.password ?? '')];
  const errors = {
    ...(!isEmailAddress(username) && { username: ['Địa chỉ email không hợp lệ.'] }),
    ...(!password && { password: ['Vui lòng nhập mật khẩu.'] }),
  };
  if (Object.keys(errors).length > 0)
    throw refusal(422, { message: 'Dữ liệu không hợp lệ', errors });
  const account = accountByEmail(username);
  if (account?.isLocked)
    throw refusal(400, {
      status: 414,
      message: { username: ['Tài khoản đã bị khóa. Vui lòng liên hệ quản trị viên.'] },
    });
  if (!account || !isPassword(account, password))
    throw refusal(400, { message: 'Email hoặc mật khẩu không đúng' });
  return { data: { access_token: startSession(account.id).token } };
};

const changePassword = (call: Call) => {
  const { account, body, session } = call;
  const errors: Record<string, string[]> = {};
  if (!isPassword(account, body.old_password))
    errors.old_password = ['Mật khẩu hiện tại không chính xác.'];
  if (!/^.{6,12}$/.test(body.password)) errors.password = ['Mật khẩu gồm 6-12 ký tự.'];
  else if (body.password !== body.password_confirmation)
    errors.password = ['Mật khẩu không trùng khớp.'];
  if (Object.keys(errors).length > 0) throw refusal(422, { errors });
  account.password = body.password;
  if (account.secondPassword !== undefined) account.secondPassword = body.password;
  // Somebody else may have one of them: that is why he has a new password.
  endSessions(account.id, session);
  takeBackTokens(account.id);
  return envelope(null);
};

/** The second back end keeps passwords of its own and knows an account only after its sign-up. */
const secondBackEnd: Requests = {
  'POST second/api/go/userlogin': open((call) => {
    const { email, password } = call.body;
    const account = accountByEmail(String(email));
    const expected = account?.secondPassword;
    if (expected === undefined || !account || !isPassword(account, password, expected))
      throw refusal(400, { message: 'Unknown account' });
    return { code: 200, data: grantTokens(account.id) };
  }),
  'POST second/api/go/usersignup': open((call) => {
    const { email, password } = call.body;
    const account = accountByEmail(String(email));
    // Anybody could take the account of a doctor who hasn't been here yet.
    if (!account || !isPassword(account, password))
      throw refusal(404, { message: 'Unknown account' });
    if (account.secondPassword !== undefined) throw refusal(409, { message: 'Already signed up' });
    account.secondPassword = String(password);
    return { code: 200, data: null };
  }),
  'POST second/api/go/refresh-token': open(({ body }) => {
    const tokens = renewTokens(String(body.refresh_token));
    if (!tokens) throw refusal(403, { message: 'Unknown token' });
    return { code: 200, data: tokens };
  }),
};

export const signInRequests: Requests = {
  ...secondBackEnd,
  'POST api/auth/login': open(signIn),
  'POST api/go/public/users/forget-pass': open(({ body }) => {
    const account = accountByEmail(String(body.email ?? ''));
    if (!account) throw refusal(404, { message: 'Email chưa được đăng ký trên hệ thống.' });
    console.log(`Message to ${account.email}: your password is waiting in this sandbox`);
    return envelope(null);
  }),
  'POST api/auth/password': changePassword,
};
