import { fromOldest, photosOf } from './photosOf';

test('the slices of a scan stay in their order among the photos of a chat', () => {
  const message = (id: string, ...urls: string[]) => ({
    id,
    type: 'regular' as const,
    created_at: `2026-01-0${id}T08:00:00Z`,
    attachments: urls.map((name) => ({ type: 'image', image_url: `data:${name}` })),
  });
  // A search finds the newest message first.
  const found = photosOf([message('3', 'slice 1', 'slice 2'), message('2', 'ecg')]);
  expect(fromOldest(found).map(({ uri }) => uri)).toEqual([
    'data:ecg',
    'data:slice 1',
    'data:slice 2',
  ]);
});
