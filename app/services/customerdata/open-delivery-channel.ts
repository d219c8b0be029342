import type { AccountType } from '../contract/contract-account';
import type { SheetService } from '../modal/sheet.service';

/** For the GHG premium, which needs delivery online and then a bank account. */
interface ThgInputs {
  isThg: boolean;
  bankdataSet: boolean;
  bankdataChangeIsRestricted: boolean;
}

/** Opens the sheet of this backend in which the customer chooses how invoices arrive. */
export async function openDeliveryChannel(
  sheetService: SheetService,
  type: AccountType,
  inputs?: ThgInputs,
): Promise<void> {
  const sheet =
    type === 'NX'
      ? import('../../pages/profile/delivery-channel/edit-communication-prefs-nx.modal').then(
          (m) => m.EditCommunicationPrefsNxModal,
        )
      : import('../../pages/profile/delivery-channel/edit-communication-prefs-legacy.modal').then(
          (m) => m.EditCommunicationPrefsLegacyModal,
        );
  await sheetService.open(sheet, { inputs });
}
