/*
 * Plays two pinches on a ZoomableView and checks that they add up. Each spreads the fingers from
 * 50 to 100 and so doubles the scale, which goes from 1 to 2 and then to 4.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ZoomableView } from './ZoomableView';

const touchHistory = {
  touchBank: [],
  numberActiveTouches: 2,
  indexOfSingleActiveTouch: -1,
  mostRecentTimeStamp: 1,
};

/**
 * Both touches lie on one horizontal line, so the gap between them is exactly the given distance.
 */
const fingers = (distance: number) => ({
  nativeEvent: { touches: [0, distance].map((pageX) => ({ pageX, pageY: 0 })) },
  touchHistory,
});

test('each pinch goes on where the last one ended', () => {
  render(
    <ZoomableView>
      <Text>HbA1c</Text>
    </ZoomableView>,
  );
  const content = screen.getByText('HbA1c');
  for (const _ of ['first', 'second']) {
    fireEvent(content, 'responderGrant', fingers(50));
    fireEvent(content, 'responderMove', {
      ...fingers(100),
      touchHistory: { ...touchHistory, mostRecentTimeStamp: 2 },
    });
    fireEvent(content, 'responderRelease', fingers(100));
  }
  expect(JSON.stringify(screen.toJSON())).toContain('{"scale":4}');
});
