import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { CommunicationPrefsProvider } from '../../../services/config-providers/communication-prefs.provider';
import type { CommunicationPrefs, LegacyChannel } from '../../../services/customerdata/communication-data';
import { SuccessHeadlineComponent } from '../../../shell/sheet/success-headline.component';
import { EditCommunicationPrefs, sheetImports } from './edit-communication-prefs';

/** How invoices arrive on the older backend. */
@Component({
  selector: 'app-edit-communication-prefs-legacy',
  imports: [SuccessHeadlineComponent, sheetImports],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'edit-communication-prefs.html',
  styleUrl: '../../../shell/sheet/sheet.css',
})
export class EditCommunicationPrefsLegacyModal extends EditCommunicationPrefs<LegacyChannel> {
  private readonly communicationPrefsProvider = inject(CommunicationPrefsProvider);

  protected backend() {
    return 'Legacy' as const;
  }

  protected options(): LegacyChannel[] {
    return this.communicationPrefsProvider.optionsFor(this.account.record()?.customerSegment).allowedOptions;
  }

  protected payload(type: LegacyChannel, loaded: CommunicationPrefs | undefined) {
    return { ...loaded, type };
  }

  protected bankdataSheet() {
    return import('../../bankdetails/legacy/update-bankdetails.modal').then((m) => m.UpdateBankdetailsModal);
  }
}
