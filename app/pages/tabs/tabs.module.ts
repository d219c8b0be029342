import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { AuthGuard } from '../../services/authentication/auth.guard';
import { TabsPage } from './tabs.page';

const coming = () => import('../coming/coming.module').then((m) => m.ComingPageModule);

const routes: Routes = [
  {
    path: '',
    component: TabsPage,
    children: [
      {
        path: 'dashboard',
        canActivate: [AuthGuard],
        loadChildren: () => import('../dashboard/dashboard.module').then((m) => m.DashboardPageModule),
      },
      { path: 'inbox', canActivate: [AuthGuard], loadChildren: coming },
      { path: 'my-meter', canActivate: [AuthGuard], loadChildren: coming },
      { path: 'prepayments', canActivate: [AuthGuard], loadChildren: coming },
      { path: 'menu', canActivate: [AuthGuard], loadChildren: coming },
      { path: 'logout', loadChildren: () => import('../login/login.module').then((m) => m.LoginPageModule) },
      { path: '', pathMatch: 'full', redirectTo: '/tabs/dashboard' },
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class TabsPageModule {}
