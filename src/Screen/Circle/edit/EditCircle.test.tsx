import { fireEvent, screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import EditCircle from './EditCircle';

const circle = { id: 7, name: 'Thyroid', description: '', type: 1 };

it('a circle that the answer doesn’t hold counts neither as saved nor as deleted', async () => {
  await changeLanguage('en');
  const empty = jest.fn(async () => envelope(undefined));
  const { openRoute } = await openScreen(
    EditCircle,
    { getCircleDetail: async () => envelope(circle), updateCircle: empty, deleteCircle: empty },
    { circle_detail: circle },
  );
  fireEvent.changeText(screen.getByDisplayValue('Thyroid'), 'Thyroid and more');
  await press('button', 'Save');
  expect(empty).toHaveBeenCalledTimes(1);
  expect(openRoute()).toBe('Screen');

  await press('button', 'Delete Circle');
  fireEvent.changeText(screen.getByLabelText(/^Enter "Yes"/), 'yes');
  await press('button', 'Delete');
  expect(empty).toHaveBeenCalledTimes(2);
  expect(openRoute()).toBe('Screen');
});
