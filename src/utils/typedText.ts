/**
 * A text of the server as it was typed: blanks at its ends are lost on the way there, and a browser
 * puts "\r\n" between the lines of a form.
 */
export const typedText = (text?: string | null) => text?.trim().replaceAll('\r\n', '\n');
