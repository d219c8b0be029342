/*
 * Sets up the meter routes from a neutral entry page and one lazily loaded module for each
 * backend.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { splitRoutes } from '../../shell/page/routes';
import { MyMeterPage } from './my-meter.page';

const routes = splitRoutes(MyMeterPage, {
  // Passed as functions, so that the code of a backend is fetched only when its function is
  // called.
  nx: () => import('./nx/nx-my-meter.module').then((m) => m.NxMyMeterPageModule),
  legacy: () => import('./legacy/legacy-my-meter.module').then((m) => m.LegacyMyMeterPageModule),
});

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MyMeterPageModule {}
