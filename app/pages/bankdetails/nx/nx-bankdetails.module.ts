/*
 * Makes NxBankdetailsPage the component at the empty path of this lazily loadable module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NxBankdetailsPage } from './nx-bankdetails.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NxBankdetailsPage }])] })
export class NxBankdetailsPageModule {}
