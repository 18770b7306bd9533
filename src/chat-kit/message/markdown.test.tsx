import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { markdown } from './markdown';

const shown = (text: string) => {
  render(<Text testID="message">{markdown(text)}</Text>);
  return screen.getByTestId('message');
};

it.each([
  '> 180 mmHg thì gọi em',
  'Liều 2*3*5 ml',
  '2 * 3 * 5',
  '+',
  '- 5 ml\n- 10 ml',
  '1. Ceton',
  '~~~abc 5 ml',
  '# 3',
  'K < 3,5 và Na > 145',
  '1 \\* 2 &lt; 3',
  '[a]('.repeat(1500),
])('keeps every sign of %j', (text) => {
  expect(shown(text)).toHaveTextContent(text, {
    normalizer: (content: string) => content,
  } as never);
});

it('shows emphasis, and links to pages only', () => {
  shown('**Gấp**: xem https://zeva.test và [đây](javascript:alert(1))');
  expect(screen.getByText('Gấp')).toBeOnTheScreen();
  expect(screen.getAllByRole('link')).toHaveLength(1);
});
