/**
 * The app takes files by its buttons only. Left to the browser, one that is dragged into the window opens
 * in place of the app, with whatever was being written or said there, or in a tab that stays after the
 * sign-out.
 */
const refuse = (event: DragEvent) => {
  const { dataTransfer, target } = event;
  const isText = !dataTransfer?.types.includes('Files');
  if (isText && target instanceof Element && target.matches('input, textarea')) return;
  event.preventDefault();
  // The pointer says so, too.
  if (dataTransfer) dataTransfer.dropEffect = 'none';
};

for (const type of ['dragover', 'drop'] as const) document.addEventListener(type, refuse);
