/** On a computer they take a part of each list's width. */
const sheet = document.createElement('style');
sheet.textContent = '* { scrollbar-width: thin; }';
document.head.append(sheet);
