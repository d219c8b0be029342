import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { splitRoutes } from '../../shell/page/routes';
import { PrepaymentsPage } from './prepayments.page';

const routes = splitRoutes(PrepaymentsPage, {
  nx: () => import('./nx/nx-prepayments.module').then((m) => m.NxPrepaymentsPageModule),
  legacy: () => import('./legacy/legacy-prepayments.module').then((m) => m.LegacyPrepaymentsPageModule),
});

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class PrepaymentsPageModule {}
