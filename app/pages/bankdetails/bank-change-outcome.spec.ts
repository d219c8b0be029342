/*
 * Checks which sheet, survey and review request follow a changed bank account, and in what order.
 * The services' methods are replaced by fakes that write into one list.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { ModalService } from '../../services/modal/modal.service';
import { ReviewService } from '../../services/review/review.service';
import { SurveyService } from '../../services/survey/survey.service';
import { startPhone } from '../../test/phone';
import { BankChangeOutcome } from './bank-change-outcome';

// The last row shows that the GHG premium wins over the account type and leaves the survey out.
test.each([
  ['NX', false, ['MY_BANK_DETAILS.SUCCESS.UPDATE_SUCCESS', '/tabs/menu/bank-details/nx', 'review']],
  ['Legacy', false, ['MY_BANK_DETAILS.SUCCESS.UPDATE_SUCCESS', '/tabs/menu/bank-details/legacy', 'review']],
  ['Legacy', true, ['THG.MODAL.BANKDATA.TITLE', 'review']],
] as const)('after a change on %s, for the GHG premium: %s', async (type, isThg, expected) => {
  const shown: unknown[] = [];
  // confirm doesn't wait for the survey, yet its entry stands before 'review': an async function
  // runs at once up to its first await, and this one has none.
  const showSurvey = async ({ currentView }: { currentView: string }) => shown.push(currentView);
  startPhone({}, [{ provide: SurveyService, useValue: { showSurvey } }]);
  vi.spyOn(TestBed.inject(ModalService), 'showSuccessModal').mockImplementation(
    async (sheet) => void shown.push(sheet?.title),
  );
  vi.spyOn(TestBed.inject(ReviewService), 'requestReview').mockImplementation(async () => void shown.push('review'));
  await TestBed.inject(BankChangeOutcome).confirm(type, isThg);
  expect(shown).toEqual(expected);
});
