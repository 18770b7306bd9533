/** An account signs in, calls and chats; its doctor record has an id of its own. */
export type Account = {
  id: number;
  email: string;
  password: string;
  name: string;
  avatar: string | null;
  address: string | null;
  doctorId: number;
};

export const PASSWORD = 'zeva-sandbox';

export const accounts: Account[] = [
  {
    id: 1001,
    email: 'doctor@zeva.test',
    password: PASSWORD,
    name: 'Nguyễn Minh Anh',
    avatar: null,
    address: '12 Nguyễn Huệ, Quận 1, TP. Hồ Chí Minh',
    doctorId: 501,
  },
];
