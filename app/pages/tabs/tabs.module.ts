/*
 * Hangs the pages under `TabsPage`, which stays in place as their parent while the router swaps
 * the children. Each page's module comes by a dynamic import when its route is first taken.
 * `preloadTabs` imports four of the same modules ahead of time, and the runtime loads a module
 * only once, so a tab opened later finds it there.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { blankRoute } from '../../services/general/begin-anew';
import { guarded } from '../../shell/page/routes';
import { TabsPage } from './tabs.page';

/**
 * The redirect needs `pathMatch: 'full'`: an empty path matched as a prefix fits every URL, so an
 * unknown child would land on the dashboard too. `logout` stands outside `guarded` and loads the
 * login module.
 */
const routes: Routes = [
  {
    path: '',
    component: TabsPage,
    children: [
      blankRoute,
      guarded('mfa-set-up', () => import('../mfa/set-up/mfa-set-up.module').then((m) => m.MfaSetUpPageModule)),
      guarded('mfa-info', () => import('../mfa/info/mfa-info.module').then((m) => m.MfaInfoPageModule)),
      guarded('mfa-deactivate', () =>
        import('../mfa/deactivate/mfa-deactivate.module').then((m) => m.MfaDeactivatePageModule),
      ),
      guarded('thg', () => import('../thg/thg.module').then((m) => m.ThgPageModule)),
      guarded('dashboard', () => import('../dashboard/dashboard.module').then((m) => m.DashboardPageModule)),
      guarded('select-contract', () =>
        import('../../shell/contract-switch/contract-selection.module').then((m) => m.ContractSelectionPageModule),
      ),
      guarded('my-meter', () => import('../my-meter/my-meter.module').then((m) => m.MyMeterPageModule)),
      guarded('prepayments', () => import('../prepayments/prepayments.module').then((m) => m.PrepaymentsPageModule)),
      guarded('inbox', () => import('../inbox/inbox.module').then((m) => m.InboxPageModule)),
      guarded('menu', () => import('../menu/menu.module').then((m) => m.MenuPageModule)),
      { path: 'logout', loadChildren: () => import('../login/login.module').then((m) => m.LoginPageModule) },
      { path: '', pathMatch: 'full', redirectTo: '/tabs/dashboard' },
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class TabsPageModule {}
