/*
 * Holds the parts of a name in signals, fills them into one translated text and lets `correction`
 * send it. A submit without a salutation stops before anything is sent.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { injectTexts } from '../../../../services/general/texts';
import { TypedDirective } from '../../../../shell/form/typed.directive';
import { SharedComponentsModule } from '../../../../shell/shared-components.module';
import { Correction } from '../correction';
import { FormEndComponent } from '../form-end.component';

/** Takes the right spelling of a name. A new name or a death is to be told by e-mail. */
@Component({
  selector: 'app-name-edit',
  imports: [FormEndComponent, IonContent, SharedComponentsModule, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'name-edit.page.html',
})
export class NameEditPage {
  private readonly text = injectTexts();
  protected readonly correction = new Correction('Failed to submit contact form for invoice correction name change.');
  /**
   * Preset to the spelling mistake; the reason itself is not part of the note that is sent.
   */
  protected readonly nameChangeReason = signal('typo');
  protected readonly salutation = signal('');
  protected readonly title = signal('');
  protected readonly firstName = signal('');
  protected readonly lastName = signal('');
  protected readonly comment = signal('');
  /** From then on a missing salutation is marked. */
  protected readonly triedSubmit = signal(false);

  protected async submitNameChangeForm(): Promise<void> {
    // Set before the check below, since it is the failed attempt that has to bring out the mark.
    this.triedSubmit.set(true);
    // The salutation is the only part checked here: an empty title, name or comment goes into the
    // note as it is.
    if (!this.salutation()) return;
    const note = this.text('INBOX.INVOICE_EDIT.NAME_EDIT.FORM', {
      salutation: this.salutation(),
      title: this.title(),
      firstName: this.firstName(),
      lastName: this.lastName(),
      comments: this.comment(),
    });
    await this.correction.submit(note);
  }
}
