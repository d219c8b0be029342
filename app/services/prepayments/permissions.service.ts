/*
 * Loads what a customer may change about a billing plan, from either of two backends. The answers
 * differ in shape, a pair of limits on one side and a fuller set of permissions on the other, so
 * each has its own cached load and stream. A getter finds its link, starts the load and returns
 * nothing; readers follow nx or legacy.
 */
import { inject, Injectable } from '@angular/core';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { CachedLoad } from '../general/cached-load';
import { getLink, type ResourceLink } from '../general/resource-links';
import type { BillingPlanLimits, BillingPlanPermissions } from './billing-plan';

const source = '[src:app:services:prepayments:permissions.service]:';

/** How far the customer may change the billing plan of the selected account. */
@Injectable({ providedIn: 'root' })
export class PermissionsService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  /**
   * Starts as undefined, not as an empty record, so readers must handle limits that are not known
   * yet.
   */
  private readonly nxPermissions = new CachedLoad<BillingPlanLimits | undefined>(source, 'NX', undefined);
  private readonly legacyPermissions = new CachedLoad<BillingPlanPermissions | undefined>(source, 'Legacy', undefined);
  readonly nx = this.nxPermissions.state;
  readonly legacy = this.legacyPermissions.state;

  getNx(force: boolean, links: ResourceLink[]): void {
    this.nxPermissions.load(force, getLink(links, 'billingplanlimitcheck'), (link) => this.nxService.getData(link));
  }

  getLegacy(force: boolean, links: ResourceLink[]): void {
    // The link name differs from that of the newer platform, so the links passed in must come from
    // the older backend.
    const address = getLink(links, 'billingplanPermissions_v2');
    this.legacyPermissions.load(force, address, (link) => this.legacyService.getData(link));
  }
}
