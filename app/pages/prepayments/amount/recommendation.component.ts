import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { EscapeHtmlPipe } from '../../../shell/escape-html/escape-html.pipe';
import { EurosPipe } from './euros.pipe';

export interface Recommendation {
  advice: 'SUGGESTION_INCREASE' | 'SUGGESTION_REDUCE' | 'BELOW_SUGGESTION';
  /** What is recommended; where that is too low, the lowest amount that is allowed. */
  amount: number;
  currency: string;
}

/** What the prepayment check has found. */
@Component({
  selector: 'app-recommendation',
  imports: [EscapeHtmlPipe, EurosPipe, TranslatePipe],
  template: `
    @let amount = recommendation().amount | euros;
    @let unit = recommendation().currency | translate | escapeHtml;
    @let key = 'MY_PREPAYMENTS.RECOMMENDATION.' + recommendation().advice;
    <div class="panel" [innerHTML]="key | translate: { suggested: amount, amountMin: amount, unit }"></div>
  `,
  styles: '.panel { white-space: pre-line; }',
})
export class RecommendationComponent {
  readonly recommendation = input.required<Recommendation>();
}
