import { screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen } from '../../../testing/openScreen';
import VitalSignDetail from './VitalSignDetail';

it('reads a long history on to the newest value', async () => {
  await changeLanguage('en');
  const row = (id: number, created_at: string, value: string) => ({
    id,
    value,
    created_at,
    updated_at: created_at,
  });
  const pages = [
    row(1, '2026-03-04T07:00:00', '96'),
    row(2, '2026-03-05T07:00:00', '97'),
    row(3, '2026-03-06T07:00:00', '98'),
  ];
  const getStatHistories = jest.fn(async (_: number, { page }: { page: number }) =>
    envelope({ data: [pages[page - 1]], current_page: page, last_page: 3 }),
  );
  const bigItem = { code: 'spo2', name: 'SpO₂', unit: '%', person_id: 7, stat: {} };
  await openScreen(VitalSignDetail, { getStatHistories }, { bigItem });
  expect(getStatHistories).toHaveBeenCalledTimes(3);
  const rows = screen.getAllByText(/^\d\d %$/).map(({ props }) => props.children);
  expect(rows).toEqual(['98 %', '98 %', '97 %', '96 %']);
});
