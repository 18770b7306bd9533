/*
 * Checks that sorting by time leaves the pictures within one message alone.
 */
import { fromOldest, photosOf } from './photosOf';

test('the slices of a scan stay in their order among the photos of a chat', () => {
  const message = (id: string, ...urls: string[]) => ({
    id,
    type: 'regular' as const,
    created_at: `2026-01-0${id}T08:00:00Z`,
    attachments: urls.map((name) => ({ type: 'image', image_url: `blob:${name}` })),
  });
  // A search finds the newest message first.
  const found = photosOf([message('3', 'slice 1', 'slice 2'), message('2', 'ecg')]);
  // Both slices share one `created_at`, so they compare as equal and the stable sort keeps their
  // order; reversing the whole list would swap them.
  expect(fromOldest(found).map(({ uri }) => uri)).toEqual([
    'blob:ecg',
    'blob:slice 1',
    'blob:slice 2',
  ]);
});
