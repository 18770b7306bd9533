/*
 * Checks that pulling the circle list down also renews the count of invitations above it.
 */
import { act, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { openScreen } from '../../../testing/openScreen';
import CircleList from './CircleList';

it('who pulls the list down sees how many have invited him by now', async () => {
  await changeLanguage('en');
  // Read anew at each request, so that changing it changes the next answer.
  let total = 0;
  const getMyCircles = async () => ({
    status: 200,
    headers: {},
    data: { data: [], page: { page_num: 1, total_page: 1, total } },
  });
  await openScreen(CircleList, { getMyCircles });
  screen.getByRole('button', { name: 'Invitation (0)' });
  total = 3;
  // The handler is taken from the list's props and called directly in place of a pull.
  const { refreshControl } = screen.UNSAFE_getByType(FlatList).props;
  await act(async () => refreshControl.props.onRefresh());
  screen.getByRole('button', { name: 'Invitation (3)' });
});
