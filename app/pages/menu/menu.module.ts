import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { guarded } from '../coming/guarded';
import { MenuPage } from './menu.page';

const routes: Routes = [
  { path: '', component: MenuPage },
  guarded('settings', () => import('../settings/settings.module').then((m) => m.SettingsPageModule)),
  guarded('my-contract'),
  guarded('nuvra-plus'),
  guarded('bank-details'),
  guarded('contact'),
  guarded('benefits'),
  guarded('add-contract'),
  guarded('profile'),
  guarded('iframe', () => import('../iframe/iframe.module').then((m) => m.IframePageModule)),
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MenuPageModule {}
