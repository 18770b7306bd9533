/** React's note of an element; while developing, it knows where the code asks for it. */
type Note = { return: Note | null; _debugStack?: Error };
type Place = { file: string; lineNumber: number };

const noteOf = (element: object) => {
  const key = Object.keys(element).find((name) => name.startsWith('__reactFiber$'));
  return key ? (Reflect.get(element, key) as Note) : null;
};

/** Line by line, from the element outwards: the place in the bundle where somebody asks for it */
function* callsAround(element: object) {
  for (let note = noteOf(element); note; note = note.return) {
    // The first two lines are React's.
    const line = note._debugStack?.stack?.split('\n')[2];
    const [, file, lineNumber, column] = line?.match(/\(?(http.+):(\d+):(\d+)\)?$/) ?? [];
    if (file) yield { file, lineNumber: Number(lineNumber), column: Number(column) };
  }
}

const inSources = async (stack: object[]): Promise<Place[]> => {
  const reply = await fetch('/symbolicate', { method: 'POST', body: JSON.stringify({ stack }) });
  return (await reply.json()).stack;
};

/** Each file once, the element's own first. What lies around a screen tells nobody anything. */
const ownFiles = (places: Place[]) => {
  const lines = new Map<string, number>();
  for (const { file, lineNumber } of places)
    if (!file.includes('/node_modules/') && !lines.has(file)) lines.set(file, lineNumber);
  const names = [...lines].map((place) => place.join(':'));
  const screen = names.findLastIndex((name) => name.includes('/src/Screen/'));
  return screen < 0 ? names : names.slice(0, screen + 1);
};

/** The innermost element there, even if taps go through it to the one that it lies in */
const drawnAt = ({ target, clientX: x, clientY: y }: MouseEvent) => {
  const inner = [...(target as Element).querySelectorAll('*')];
  const hit = inner.findLast((element) => {
    const { left, right, top, bottom } = element.getBoundingClientRect();
    return left <= x && x <= right && top <= y && y <= bottom;
  });
  return hit ?? (target as Element);
};

/** For whoever looks for the code of what he sees: Alt and a click name the files that draw it. */
const tellFiles = async (event: MouseEvent) => {
  if (!event.altKey) return;
  const places = await inSources([...callsAround(drawnAt(event))]);
  console.info(ownFiles(places).join('\n'));
};

const keepFromApp = (event: MouseEvent) => {
  if (!event.altKey) return;
  event.preventDefault();
  event.stopPropagation();
};

if (__DEV__) {
  // A grey button gets no click.
  addEventListener('pointerdown', tellFiles, true);
  addEventListener('click', keepFromApp, true);
}
