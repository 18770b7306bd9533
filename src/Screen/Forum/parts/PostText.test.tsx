/*
 * Renders PostText cut, with a one-line paragraph above a table of 150 rows, and checks that cells
 * of the table are rendered too, not the first line alone.
 */
import { render, screen } from '@testing-library/react-native';
import { PostText } from './PostText';

jest.mock('../../../Components/texts/HtmlView', () => ({
  HtmlView: jest.requireActual('../../../Components/texts/html/HtmlContent').default,
}));

it('cuts a post where its card is full, not after a short line above a long table', async () => {
  const table = `<table>${'<tr><td>Natri<td>140'.repeat(150)}</table>`;
  render(<PostText isCut text={`<p>Kết quả tuần này:</p>${table}`} width={300} />);
  expect(await screen.findAllByText('Natri')).toBeTruthy();
  screen.unmount();
});
