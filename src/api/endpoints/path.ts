/** Dots alone climb the path even when encoded, unless it is done twice. */
const segment = (argument: string | number) =>
  /^\.\.?$/.test(`${argument}`)
    ? `${argument}`.replaceAll('.', '%252E')
    : encodeURIComponent(argument);

/**
 * Ids and words in a path may come from a push, a link or a scanned code: written with this tag,
 * they can't lead to another path.
 */
export const path = (texts: TemplateStringsArray, ...args: (string | number)[]) =>
  String.raw({ raw: texts }, ...args.map(segment));
