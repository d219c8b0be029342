import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { splitRoutes } from '../../shell/page/routes';
import { DashboardPage } from './dashboard.page';

const routes = splitRoutes(DashboardPage, {
  nx: () => import('./nx/nx-dashboard.module').then((m) => m.NxDashboardPageModule),
  legacy: () => import('./legacy/legacy-dashboard.module').then((m) => m.LegacyDashboardPageModule),
});

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class DashboardPageModule {}
