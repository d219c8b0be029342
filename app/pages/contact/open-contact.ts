import type { ContactReason } from '../../services/contact/contact.service';
import type { SheetService } from '../../services/modal/sheet.service';

/** Opens the contact form over the page; with a reason the customer can't choose another. */
export async function openContactForm(sheetService: SheetService, preSelection?: ContactReason): Promise<void> {
  const sheet = import('./contact.page').then((m) => m.ContactPage);
  await sheetService.open(sheet, { inputs: { preSelection }, presenting: 'router' });
}
