import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { ContractTypeGuard } from '../../services/contract/contract-type.guard';
import { DashboardPage } from './dashboard.page';

const routes: Routes = [
  {
    path: '',
    canActivate: [ContractTypeGuard],
    runGuardsAndResolvers: 'always',
    children: [
      { path: '', canActivate: [ContractTypeGuard], component: DashboardPage },
      { path: 'nx', loadChildren: () => import('./nx/nx-dashboard.module').then((m) => m.NxDashboardPageModule) },
      {
        path: 'legacy',
        loadChildren: () => import('./legacy/legacy-dashboard.module').then((m) => m.LegacyDashboardPageModule),
      },
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class DashboardPageModule {}
