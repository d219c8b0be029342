import { inject, Injectable } from '@angular/core';
import { LegacyService } from '../contract/legacy.service';
import { demandRecord, FailedAnswer, LostAnswer } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { demandLink, getLink, type ResourceLink } from '../general/resource-links';
import { TokenService } from '../general/token.service';
import { transformObjectToUrlParameter } from '../general/url-parts';
import type {
  InstallmentPlan,
  InstallmentPlanAvailability,
  InstallmentPlanOffer,
  InstallmentPlanSummaryEntry,
} from './installment-plan';

const source = '[src:app:services:contract-data:installment.service]:';

const termsOf = ({ installments }: InstallmentPlan) =>
  JSON.stringify(installments?.map(({ dueDate, amount }) => [dueDate, amount]));

/** Paying the selected account's open invoices by the month; only the older backend offers that. */
@Injectable({ providedIn: 'root' })
export class InstallmentPlanService {
  private readonly legacyService = inject(LegacyService);
  private readonly tokenService = inject(TokenService);
  private readonly offer = new CachedLoad<InstallmentPlanOffer | undefined>(source, 'Legacy', undefined);
  private readonly availability = new CachedLoad<InstallmentPlanAvailability | undefined>(source, 'Legacy', undefined);
  private readonly summary = new CachedLoad<InstallmentPlanSummaryEntry[]>(source, 'Legacy', []);
  private readonly plan = new CachedLoad<InstallmentPlan | undefined>(source, 'Legacy', undefined);
  /** Where an agreement was sent of which nobody knows whether it was taken, and the plan known before. */
  private unanswered?: { link: string; before?: InstallmentPlan };
  readonly legacyInstallmentPlanOfferObs = this.offer.state;
  readonly legacyInstallmentPlanAvailabilityObs = this.availability.state;
  readonly legacyInstallmentPlanSummaryObs = this.summary.state;
  readonly legacyInstallmentObs = this.plan.state;

  getLegacyInstallmentPlanOffer(force: boolean, links: ResourceLink[]): void {
    this.offer.load(force, getLink(links, 'installmentPlanOffer'), (link) => this.legacyService.getData(link));
  }

  getLegacyInstallmentPlanOfferAvailability(force: boolean, links: ResourceLink[]): void {
    const address = getLink(links, 'installmentPlanOfferAvailability');
    this.availability.load(force, address, (link) => this.legacyService.getData(link));
  }

  /** The last preview is kept whatever it was asked with: force the load for other terms. */
  getLegacyInstallmentPlanSummary(
    force: boolean,
    links: ResourceLink[],
    numberOfPayments: number,
    startDate: string,
  ): void {
    const terms = transformObjectToUrlParameter({ numberOfPayments, startDate });
    const address = getLink(links, 'installmentPlanOfferInstallments');
    this.summary.load(force, address, (link) => this.legacyService.getData(`${link}&${terms}`));
  }

  getLegacyInstallmentPlan(force: boolean, links: ResourceLink[]): void {
    this.plan.load(force, getLink(links, 'installmentPlan'), (link) => this.legacyService.getData(link));
  }

  /**
   * Asks the backend for the plan whose agreement got no answer; one that ran before is not it. Only a refusal means that
   * there is none; anything else leaves it open.
   */
  async findAgreedPlan(links: ResourceLink[]): Promise<InstallmentPlan | undefined> {
    const answer = this.legacyService.getData<InstallmentPlan>(demandLink(links, 'installmentPlan'));
    const plan = await answer.then(demandRecord).catch((error: unknown) => {
      if (!(error instanceof FailedAnswer && error.status < 500)) throw error;
    });
    if (plan?.status !== 'ACTIVE') return undefined;
    const before = this.unanswered?.before;
    if (before?.status === 'ACTIVE' && termsOf(before) === termsOf(plan)) return undefined;
    this.unanswered = undefined;
    return plan;
  }

  /** Binding, so nobody agrees twice. The running plan stays pending until it is loaded again. */
  async submitLegacyInstallmentPlan(
    links: ResourceLink[],
    crsId: string,
    numberOfPayments: number,
    startDate: string,
  ): Promise<object> {
    const link = demandLink(links, 'installmentPlan');
    const sessionEnded = this.tokenService.watchSession();
    const agreed = this.unanswered?.link === link && (await this.findAgreedPlan(links));
    if (agreed) return agreed;
    if (sessionEnded()) throw new Error('The session has ended'); // or the next customer would agree to it
    const before = this.plan.cache;
    this.plan.pending();
    try {
      const answer = await this.legacyService.change<object>('POST', link, { numberOfPayments, startDate, crsId });
      this.unanswered = undefined;
      return answer;
    } catch (error) {
      this.unanswered = error instanceof LostAnswer ? { link, before } : undefined;
      throw error;
    }
  }
}
