/*
 * Puts LegacyBankdetailsPage on the empty path, so it opens at the module's own address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { LegacyBankdetailsPage } from './legacy-bankdetails.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: LegacyBankdetailsPage }])] })
export class LegacyBankdetailsPageModule {}
