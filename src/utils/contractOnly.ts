import type { Dayjs } from 'dayjs';
import stripMarkdown from 'remove-markdown';
import { localTime } from './dates';
import { endingOf } from './files/fileTypes';

// For the contract alone: nothing in the app calls these.

export const isEmpty = (value: unknown) =>
  value === undefined ||
  value === null ||
  ((typeof value === 'string' || Array.isArray(value)) && value.length === 0);

/** A time on a grid of `step` milliseconds, for example the next half hour. */
export const momentRound = (time: Date | Dayjs, step: number, method: 'floor' | 'ceil' | 'round') =>
  localTime(Math[method](time.valueOf() / step) * step);

/** For a MIME type or a file name. */
export const isImageType = (text?: string | null) => /jpg|jpeg|png/.test(text ?? '');

/** The ending as a match, which is missing when there is no dot */
export const getExtention = (name: string) => (name.includes('.') ? [endingOf(name)] : null);

const escapeHTML = (text: string) =>
  text
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('>', '&gt;')
    .replaceAll('"', '&quot;');

/** The text with its web addresses as HTML links, for an HTML view. */
export const urlify = (text: string) =>
  text.replace(/(?:https?:\/\/|www\.)\S+/g, (address) => {
    const target = address.startsWith('www.') ? `http://${address}` : address;
    return `<a href="${escapeHTML(target)}" target="_blank">${escapeHTML(address)}</a>`;
  });

export const removemarkdown = (markdown?: string | null) => stripMarkdown(markdown ?? '');
