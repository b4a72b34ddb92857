/*
 * Answers an exam paper from a list with one string per question, in which each letter is an
 * option to click: 'CA' clicks C, then A. chooseAnswers leaves the paper unsent, and answerPaper
 * sends it too.
 */
import type { Phone } from '../support/Phone';
import { expect } from '../support/test';

export const ALL_RIGHT = ['A', 'C', 'CA', 'B', 'B'];
export const FOUR_RIGHT = ['B', 'C', 'CA', 'B', 'B'];
/**
 * Wrong in the first and third questions; at 20 points each this scores 60.
 */
export const THREE_RIGHT = ['B', 'C', 'A', 'B', 'B'];

/** Chooses these flags, question by question. */
export async function chooseAnswers(phone: Phone, answers: string[]) {
  await phone.settle();
  await expect(phone.page.getByRole('button', { name: '提交', exact: true })).toBeDisabled();
  for (const [position, flags] of answers.entries()) {
    const question = phone.page.getByTestId(`question-${position + 1}`).filter({ visible: true });
    // The mark after the letter keeps an option's text that merely begins with that letter from
    // matching.
    for (const flag of flags) await question.getByText(new RegExp(`^${flag}[.、]`)).click();
  }
}

/** Fills in the paper and hands it in. */
export async function answerPaper(phone: Phone, answers: string[]) {
  await chooseAnswers(phone, answers);
  await phone.tap('提交');
}
