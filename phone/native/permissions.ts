import { setTimeout as wait } from 'node:timers/promises';
import type { Handset } from '../Handset.ts';

/** How Expo's modules answer when they are asked whether they may */
export const granted = async () => ({ granted: true, status: 'granted', canAskAgain: true });

const READING_TIME = 500;

/** Asks the doctor. Of two questions that are open at once, Android answers neither. */
export const ask = async (phone: Handset, question: string) => {
  phone.asked.push(question);
  if (phone.openQuestion) phone.lostQuestions.push(phone.openQuestion, question);
  phone.openQuestion = question;
  await wait(READING_TIME);
  phone.openQuestion = undefined;
};
