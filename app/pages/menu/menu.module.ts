/*
 * Puts the menu page at the empty path and the pages below it at paths of their own, each with a
 * dynamic import that keeps its code out of this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { guarded } from '../../shell/page/routes';
import { MenuPage } from './menu.page';

/**
 * These paths are also written out elsewhere: MenuPage appends my-contract, bank-details, profile
 * and nuvra-plus from its cards to /tabs/menu/, and the NX inbox links to bank-details. A path
 * renamed here has to be changed there too.
 */
const routes: Routes = [
  { path: '', component: MenuPage },
  guarded('settings', () => import('../settings/settings.module').then((m) => m.SettingsPageModule)),
  guarded('my-contract', () =>
    import('../contract/my-contract/my-contract.module').then((m) => m.MyContractPageModule),
  ),
  guarded('nuvra-plus', () => import('../nuvra-plus/nuvra-plus.module').then((m) => m.NuvraPlusPageModule)),
  guarded('contact', () => import('../contact/contact.module').then((m) => m.ContactPageModule)),
  guarded('bank-details', () => import('../bankdetails/bankdetails.module').then((m) => m.BankdetailsPageModule)),
  guarded('benefits', () => import('../benefits/benefits.module').then((m) => m.BenefitsPageModule)),
  guarded('add-contract', () =>
    import('../contract/add-contract/add-contract.module').then((m) => m.AddContractPageModule),
  ),
  guarded('profile', () => import('../profile/profile.module').then((m) => m.ProfilePageModule)),
  guarded('iframe', () => import('../iframe/iframe.module').then((m) => m.IframePageModule)),
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MenuPageModule {}
