/*
 * Maps the empty child path to the legacy meter page, so that a lazy route can load both together.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { LegacyMyMeterPage } from './legacy-my-meter.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: LegacyMyMeterPage }])] })
export class LegacyMyMeterPageModule {}
