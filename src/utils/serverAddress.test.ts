/*
 * Hands `defaultServer` one script address at a time through a mocked native module: of these,
 * only the http one yields a host, with port 4000.
 */
import { TurboModuleRegistry } from 'react-native';
import { defaultServer } from './serverAddress';

test.each([
  ['http://192.168.1.20:8081/index.bundle?platform=android', 'http://192.168.1.20:4000'],
  ['file:///app/main.jsbundle', undefined],
  [null, undefined],
])('a build whose code comes from %s looks at %s', (scriptURL, server) => {
  const source = { getConstants: () => ({ scriptURL }) };
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValueOnce(source);
  expect(defaultServer()).toBe(server);
});
