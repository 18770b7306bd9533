import { readFileSync } from 'node:fs';
import withServer from './server';

const build = (settings: Record<string, string>) => () => {
  Object.assign(process.env, settings);
  try {
    withServer({ name: 'ZEVA Pro', slug: 'zeva-pro' });
  } finally {
    for (const name of Object.keys(settings)) delete process.env[name];
  }
};

test('a build for real servers stops and names what it lacks, also where the sandbox’s key is set', () => {
  const own = readFileSync('.env.development', 'utf8').match(/^(EXPO_PUBLIC\w+)=(.+)$/m);
  const [, key = '', value = ''] = own ?? [];
  const real = { EXPO_PUBLIC_SERVER: 'https://zeva.test' };
  expect(build({ ...real, [key]: value })).toThrow(new RegExp(`${key}[^]*PAYMENT_ORIGIN`));
  expect(build({ ...real, [key]: 'another' })).not.toThrow(key);
  expect(build(real)).toThrow('HOSPITAL_CHAT_KEY');
  expect(build({ ...real, HOSPITAL_CHAT_GATEWAY: '1' })).not.toThrow('HOSPITAL_CHAT_KEY');
  expect(build({ EXPO_PUBLIC_SERVER: 'http://192.168.1.20:4000' })).not.toThrow();
});
