/**
 * A segment of only dots ("..") leads to the parent folder even when encoded once, so it is encoded
 * twice.
 */
const segment = (argument: string | number) =>
  /^\.\.?$/.test(`${argument}`)
    ? `${argument}`.replaceAll('.', '%252E')
    : encodeURIComponent(argument);

/**
 * Tag for paths with parameters: path`api/circle/${id}`. The values may come from a push, a link or
 * a scanned code, and are encoded so that they can't lead to another path.
 */
export const path = (texts: TemplateStringsArray, ...args: (string | number)[]) =>
  String.raw({ raw: texts }, ...args.map(segment));
