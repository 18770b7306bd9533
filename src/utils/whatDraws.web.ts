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

/** The element's own file comes first; what lies around the screen tells nobody anything. */
const ownFiles = (places: Place[]) => {
  const names = places.map(({ file, lineNumber }) => `${file}:${lineNumber}`);
  const screen = names.findLastIndex((name) => name.includes('/src/Screen/'));
  return names.slice(0, screen + 1).filter((name) => !name.includes('/node_modules/'));
};

/** For whoever looks for the code of what he sees: Alt and a click name the files that draw it. */
const tellFiles = async (event: MouseEvent) => {
  if (!event.altKey || !event.target) return;
  event.preventDefault();
  event.stopPropagation();
  const places = await inSources([...callsAround(event.target)]);
  console.info(ownFiles(places).join('\n'));
};

if (__DEV__) addEventListener('click', tellFiles, true);
