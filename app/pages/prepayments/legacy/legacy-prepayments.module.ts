/*
 * Maps the empty child path to LegacyPrepaymentsPage, so a parent route can load it as a module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { LegacyPrepaymentsPage } from './legacy-prepayments.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: LegacyPrepaymentsPage }])] })
export class LegacyPrepaymentsPageModule {}
