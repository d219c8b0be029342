/*
 * Shows the choice of correction at the empty path and loads each of the three forms when its path
 * is first opened. `InvoiceEditPage` builds these paths from its radio values, so both must change
 * together.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { InvoiceEditPage } from './invoice-edit.page';

const routes: Routes = [
  { path: '', component: InvoiceEditPage },
  { path: 'name-edit', loadChildren: () => import('./name-edit/name-edit.module').then((m) => m.NameEditPageModule) },
  {
    path: 'address-edit',
    loadChildren: () => import('./address-edit/address-edit.module').then((m) => m.AddressEditPageModule),
  },
  {
    path: 'meter-edit',
    loadChildren: () => import('./meter-edit/meter-edit.module').then((m) => m.MeterEditPageModule),
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class InvoiceEditPageModule {}
