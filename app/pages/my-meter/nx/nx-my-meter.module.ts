/*
 * Routes the module's empty path to NxMyMeterPage, for use as a child route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NxMyMeterPage } from './nx-my-meter.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NxMyMeterPage }])] })
export class NxMyMeterPageModule {}
