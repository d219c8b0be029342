/*
 * Ties BankdetailsPage to one module per backend; the dynamic imports keep the code of the NX and
 * the legacy page in separate bundles.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { splitRoutes } from '../../shell/page/routes';
import { BankdetailsPage } from './bankdetails.page';

const routes = splitRoutes(BankdetailsPage, {
  nx: () => import('./nx/nx-bankdetails.module').then((m) => m.NxBankdetailsPageModule),
  legacy: () => import('./legacy/legacy-bankdetails.module').then((m) => m.LegacyBankdetailsPageModule),
});

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class BankdetailsPageModule {}
