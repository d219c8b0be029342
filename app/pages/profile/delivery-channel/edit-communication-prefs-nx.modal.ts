import { Component, CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import type { NxChannel } from '../../../services/customerdata/communication-data';
import { SuccessHeadlineComponent } from '../../../shell/sheet/success-headline.component';
import { EditCommunicationPrefs, sheetImports } from './edit-communication-prefs';

/** How invoices arrive on the newer platform. */
@Component({
  selector: 'app-edit-communication-prefs-nx',
  imports: [SuccessHeadlineComponent, sheetImports],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'edit-communication-prefs.html',
  styleUrl: '../../../shell/sheet/sheet.css',
})
export class EditCommunicationPrefsNxModal extends EditCommunicationPrefs<NxChannel> {
  protected backend() {
    return 'NX' as const;
  }

  protected options(): NxChannel[] {
    return ['EMAIL', 'POSTMAIL'];
  }

  protected payload(communicationChannel: NxChannel) {
    return { communicationChannel };
  }

  protected bankdataSheet() {
    return import('../../bankdetails/nx/update-nx-bankdetails.modal').then((m) => m.UpdateNxBankdetailsModal);
  }
}
