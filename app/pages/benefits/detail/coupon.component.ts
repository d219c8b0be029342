/*
 * Offers a button that requests a coupon code and, once there is one, a link that copies it. The
 * code signal decides between the two views: empty shows the button, anything else the link and
 * the projected content. Sending runs the request and tells the button when it is busy. Copying
 * marks the code as copied for a while and tells the parent.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Clipboard } from '../../../platform/clipboard';
import type { BenefitId } from '../../../services/benefit/benefit';
import { BenefitService } from '../../../services/benefit/benefit.service';
import { LoggingService } from '../../../services/general/logging.service';
import { ModalService } from '../../../services/modal/modal.service';
import { ArrivalDirective } from '../../../shell/arrival/arrival.directive';
import { EscapeHtmlPipe } from '../../../shell/escape-html/escape-html.pipe';
import { Sending } from '../../../shell/form/sending';

const source = '[src:app:pages:benefits:detail:coupon.component]:';
/** Milliseconds for which a copy is confirmed. */
const confirmation = 5000;

/** Fetches an offer's coupon code on request, and lets one copy it. Its content shows once there is a code. */
@Component({
  selector: 'app-coupon',
  imports: [ArrivalDirective, EscapeHtmlPipe, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (!code()) {
      <nuvra-ui-button
        full-width-on-mobile
        icon="password_visible"
        [text]="'BENEFITS.GET_CODE' | translate"
        [disabled]="request.busy()"
        (buttonClick)="getCode()"
      />
    } @else {
      <div arrival>
        <nuvra-ui-link
          [icon]="codeCopied() ? 'radio_checkbox_tick' : 'dragndrop'"
          [text]="('BENEFITS.COUPON_CODE' | translate) + (code() | escapeHtml)"
          (click)="copyCode()"
        />
      </div>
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
  private readonly modalService = inject(ModalService);
  private readonly clipboard = inject(Clipboard);
  private readonly log = inject(LoggingService);
  readonly benefitId = input.required<BenefitId>();
  readonly codeId = input.required<BenefitId>();
  /**
   * Emitted after a successful copy only, so a parent can count on the code having been written.
   */
  readonly copied = output();

  /**
   * Nothing here empties it again, so a fetched code stays for the life of the component and the
   * button does not return.
   */
  protected readonly code = signal('');
  /** Each may use up a code. */
  protected readonly request = new Sending(source, 'customer');
  protected readonly codeCopied = signal(false);

  protected getCode(): Promise<void> {
    // The button is disabled while the request is busy, which keeps a second tap from asking for
    // another code.
    return this.request.run({
      send: async () => {
        const answer = await this.benefitService.getBenefitCouponCode(this.benefitId(), this.codeId());
        // An empty code becomes undefined, just like a missing answer, so there is one value for
        // having no code.
        return answer?.data?.attributes?.code || undefined;
      },
      // The template string turns the code into text, as the signal and the clipboard work with
      // strings.
      saved: (code) => this.code.set(`${code}`),
      failed: () => this.modalService.showError(),
    });
  }

  protected async copyCode(): Promise<void> {
    try {
      // Writes the raw code; the escaping in the template concerns the display alone.
      await this.clipboard.write(this.code());
    } catch (error) {
      // Leaves early, so a failed copy is neither confirmed on screen nor emitted to the parent.
      return this.log.error(source, 'Failed to copy the coupon code', error);
    }
    this.codeCopied.set(true);
    this.copied.emit();
    // After 5000 milliseconds the icon and the status line go back, while the code itself remains
    // visible.
    setTimeout(() => this.codeCopied.set(false), confirmation);
  }
}
