/**
 * A word that is longer than its line, such as a file's name, is broken, as on a phone. The browser
 * would rather push what stands beside the text out of sight.
 */
const sheet = document.createElement('style');
sheet.textContent = ':where([dir=auto]) { min-width: 0; }';
document.head.append(sheet);
