/** The conference room is darker than the app. */
export const roomColors = {
  background: '#0B0D0F',
  surface: '#14171C',
  raised: '#272E38',
  border: '#2D3440',
  primary: '#2471ED',
  text: 'rgba(245, 249, 255, 0.95)',
  paleText: 'rgba(224, 236, 255, 0.8)',
  error: '#CC525F',
  person: '#6554C0',
  link: '#6FA1F7',
};
