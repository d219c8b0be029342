/*
 * Puts the inbox page at the empty child path and gives invoice-edit a dynamic import, so that the
 * editing code stays out of this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { guarded } from '../../../shell/page/routes';
import { NxInboxPage } from './nx-inbox.page';

const routes: Routes = [
  { path: '', component: NxInboxPage },
  guarded('invoice-edit', () => import('../invoice-edit/invoice-edit.module').then((m) => m.InvoiceEditPageModule)),
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class NxInboxPageModule {}
