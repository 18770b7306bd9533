import { withoutAccents } from '../withoutAccents.ts';

const TITLES = /\b(bac si|bs|(bs)?ck\w*|dr|gs|pgs|prof|ths|ts)\b/g;

const nameKey = (name: string) =>
  withoutAccents(name)
    .replace(TITLES, '')
    .match(/\p{L}+/gu)
    ?.join('');

/** Whether others would read it as another name: a mark is soon overlooked, and a title is no name. */
export const isOtherName = (name: string, former: string) => nameKey(name) !== nameKey(former);
