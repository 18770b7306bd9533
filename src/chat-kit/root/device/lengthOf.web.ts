/** Of a chosen sound or film, in seconds; nothing when the browser can't tell */
export const lengthOf = (uri: string) =>
  new Promise<number | undefined>((resolve) => {
    const media = document.createElement('video');
    const tell = () => resolve(Number.isFinite(media.duration) ? media.duration : undefined);
    Object.assign(media, { preload: 'metadata', onloadedmetadata: tell, onerror: tell, src: uri });
  });
