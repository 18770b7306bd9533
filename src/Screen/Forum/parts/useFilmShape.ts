import type { VideoPlayer } from 'expo-video';
import { useEffect, useState } from 'react';

/**
 * A film's width, measured by its height; a square until it is known. By the sizes that the player
 * tells, every film would have been taken across.
 */
export const useFilmShape = (player: VideoPlayer): number | string => {
  const [shape, setShape] = useState(1);
  useEffect(() => {
    const measure = async () => {
      const [picture] = await player.generateThumbnailsAsync(0, { maxWidth: 100 });
      if (picture) setShape(picture.width / picture.height);
    };
    // A square can be played, too.
    const loading = player.addListener('sourceLoad', () => void measure().catch(() => {}));
    return () => loading.remove();
  }, [player]);
  return shape;
};
