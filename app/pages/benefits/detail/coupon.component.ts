import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Clipboard } from '../../../platform/clipboard';
import type { BenefitCode, BenefitId } from '../../../services/benefit/benefit';
import { BenefitService } from '../../../services/benefit/benefit.service';
import { LoggingService } from '../../../services/general/logging.service';
import { EscapeHtmlPipe } from '../../../shell/escape-html/escape-html.pipe';

const source = '[src:app:pages:benefits:detail:coupon.component]:';
/** Milliseconds for which a copy is confirmed. */
const confirmation = 5000;

/** Fetches an offer's coupon code on request, and lets one copy it. Its content shows once there is a code. */
@Component({
  selector: 'app-coupon',
  imports: [EscapeHtmlPipe, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (!benefitCouponCode()) {
      <nuvra-ui-button
        full-width-on-mobile
        icon="password_visible"
        [text]="'BENEFITS.GET_CODE' | translate"
        [disabled]="asking()"
        (buttonClick)="getCode()"
      />
    } @else if (code()) {
      <nuvra-ui-link
        [icon]="codeCopied() ? 'radio_checkbox_tick' : 'dragndrop'"
        [text]="('BENEFITS.COUPON_CODE' | translate) + (code() | escapeHtml)"
        (click)="copyCode()"
      />
      @if (codeCopied()) {
        <p role="status">{{ 'BENEFITS.CODE_COPIED' | translate }}</p>
      }
      <ng-content />
    }
  `,
  styles: ':host:empty { display: none; }',
  host: { class: 'stack' },
})
export class CouponComponent {
  private readonly benefitService = inject(BenefitService);
  private readonly clipboard = inject(Clipboard);
  private readonly log = inject(LoggingService);
  readonly benefitId = input.required<BenefitId>();
  readonly codeId = input.required<BenefitId>();
  readonly copied = output();

  protected readonly benefitCouponCode = signal<BenefitCode | undefined>(undefined);
  protected readonly code = computed(() => `${this.benefitCouponCode()?.data?.attributes?.code ?? ''}`);
  /** Each request may use up a code. */
  protected readonly asking = signal(false);
  protected readonly codeCopied = signal(false);

  protected async getCode(): Promise<void> {
    if (this.asking()) return;
    this.asking.set(true);
    this.benefitCouponCode.set(await this.benefitService.getBenefitCouponCode(this.benefitId(), this.codeId()));
    this.asking.set(false);
  }

  protected async copyCode(): Promise<void> {
    try {
      await this.clipboard.write(this.code());
    } catch (error) {
      return this.log.error(source, 'Failed to copy the coupon code', error);
    }
    this.codeCopied.set(true);
    this.copied.emit();
    setTimeout(() => this.codeCopied.set(false), confirmation);
  }
}
