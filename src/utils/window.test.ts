/*
 * Checks that a window reported as 844 by 390 comes out upright.
 */
import { Dimensions } from 'react-native';

it('knows the upright size of a phone that lay on its side when a push started the app', () => {
  jest
    .spyOn(Dimensions, 'get')
    .mockReturnValue({ width: 844, height: 390, scale: 3, fontScale: 1 });
  // Required only after the mock is in place, because the module reads the size while it loads.
  expect(require('./window')).toMatchObject({ windowWidth: 390, windowHeight: 844 });
});
