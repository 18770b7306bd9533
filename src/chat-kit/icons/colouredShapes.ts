/** Icons that have colours of their own, in a box of 24 units */
export const colouredShapes = {
  GiphyIcon: [
    { d: 'M12 0a12 12 0 1 0 0 24a12 12 0 1 0 0-24Z', fill: '#000000' },
    { d: 'M6.5 7h1.8v10h-1.8Z', fill: '#00FF99' },
    { d: 'M15.7 10h1.8v7h-1.8Z', fill: '#9D34FF' },
    { d: 'M6.5 5.2h7.3v1.8h-7.3Z', fill: '#FFFF9C' },
    { d: 'M6.5 17h11v1.8h-11Z', fill: '#00CCFF' },
    { d: 'M13.8 5.2l3.7 4.8h-3.7Z', fill: '#FF6666' },
  ],
  Imgur: [
    { d: 'M12 0a12 12 0 1 0 0 24a12 12 0 1 0 0-24Z', fill: '#08142D' },
    { d: 'M10.5 10h3v8h-3Z', fill: '#FFFFFF' },
    { d: 'M12 5a1.8 1.8 0 1 0 0 3.6a1.8 1.8 0 1 0 0-3.6Z', fill: '#5BBF8C' },
  ],
};
