const HIDDEN = '•••';

const secrets = [
  // Named ones, as in JSON, addresses and headers.
  /(?<="?\w*(?:token|password|secret|authorization)"?\s*[:=]\s*)("[^"]*"|(Bearer )?[^\s,&}]+)/gi,
  /(?<=\bBearer\s+)[^\s"',}]+/gi,
  /\beyJ[\w-]+\.[\w-]+\.[\w-]*/g,
];

/** A log line with its tokens and passwords blanked. */
export const withoutSecrets = (line: string) =>
  secrets.reduce((text, secret) => text.replace(secret, HIDDEN), line);
