import { textOf } from '../utils/textOf';
import { isNumberField } from './isNumberField';
import { isTextField } from './isTextField';

/** A refusal lists the reasons for each field. */
const isReasons = (value: unknown) =>
  Array.isArray(value) && value.every((reason) => typeof reason === 'string');

/** With a zero before it, it is a code; with more digits, JavaScript would round it. */
const NUMBER = /^-?(0|[1-9]\d{0,14})(\.\d+)?$/;

/** Some databases write all numbers as texts, and some services 1 and 0 as true and false. */
const numberOf = (value: unknown) => {
  if (typeof value === 'boolean') return Number(value);
  return typeof value === 'string' && NUMBER.test(value) ? Number(value) : value;
};

/** How some services and databases write a time that isn't set, whatever their zone */
const UNSET_TIME = /^(0001-01-01|0000-00-00)([T ][\d:.]+(Z|[+-][\d:]+)?)?$/;

/** Fields with a record of somebody. Where there is nobody, some services fill it with zeros. */
const SOMEBODY = /(person|doctor|_by|_by_user)(Info)?$/i;
const isEmpty = (value: unknown): boolean =>
  value && typeof value === 'object' ? Object.values(value).every(isEmpty) : !value;

const isAbsent = (field: string, value: unknown) => {
  if (typeof value === 'string') return UNSET_TIME.test(value);
  return value === null || (typeof value === 'object' && SOMEBODY.test(field) && isEmpty(value));
};

/** Of something stored by a former version, which has kept numbers as they came */
export const withNumbers = <Stored>(stored: Stored): Stored =>
  stored &&
  JSON.parse(JSON.stringify(stored), (field, value) =>
    isNumberField(field) ? numberOf(value) : value,
  );

/**
 * An axios option that turns null fields into absent ones, since some services leave out empty
 * fields and others send null. So check with `== null`, even where a record's type has null. Nulls
 * inside a list stay. Numbers that came as texts become numbers, and what isn't a text where the
 * records have one is absent, too. No text is changed: forms send it back.
 */
export const tidyFields = {
  parseReviver(this: unknown, field: string, value: unknown) {
    if (isAbsent(field, value)) return field && !Array.isArray(this) ? undefined : value;
    if (isNumberField(field)) return numberOf(value);
    return isTextField(field) && !isReasons(value) ? textOf(value) : value;
  },
};
