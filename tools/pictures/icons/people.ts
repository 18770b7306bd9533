/*
 * Maps picture names for people, accounts and requests to icons, each built from an icon name and
 * one palette colour. It is plain data, filled once when the module loads, and line, solid and duo
 * do the drawing.
 */
import { blue, gray, green, ink, red, slate } from '../colors.ts';
import type { Pictures } from '../drawing.ts';
import { duo, line, solid } from '../icon.ts';

/**
 * Some keys give the same result through separate entries, such as ADD_MEMBER and MEM_ADD.
 * Recolouring one leaves its twin unchanged, so edit both when they should keep matching.
 */
export const people: Pictures = {
  USERBAR: line('user', gray),
  USERBARFOCUS: solid('user', blue),
  APPT_USER: line('user', slate),
  USERS_TWO: line('users', ink),
  USERS_BLUE: line('users', blue),
  USER_CHECK: line('user-check', green),
  PEOPLE_ALT: solid('users', slate),
  ADD_MEMBER: line('user-plus', blue),
  MEM_ADD: line('user-plus', blue),
  ADD_DOCTOR: duo('user-plus', blue),
  ADMIN: line('headset', blue),
  JOB: line('briefcase', slate),
  person_talk: line('user-sound', blue),
  INVOICE_BIRTH: line('cake', slate),
  INVOICE_GENDER: line('gender-intersex', slate),
  INVOICE_CONTACT: line('phone', slate),

  CIRCLEFOCUS: solid('users-three', blue),
  REQUEST_CIRCLE: line('users-three', blue),
  REQUEST_DOCTOR: duo('stethoscope', blue),
  REQUEST_AC: solid('user-circle-check', green),
  REQUEST_DAC: solid('user-circle-minus', red),

  ACCOUNT_DRAWER: line('user-circle', blue),
  CONTACT_DRAWER: line('address-book', blue),
  PATIENT_DRAWER: line('users', blue),
  DISCIPLINARY_DRAWER: line('chalkboard-teacher', blue),
  // Beside a web page, it opens the page in the browser.
  DOCTOR_CIRCLE_DRAWER: line('arrow-square-out', blue),
};
