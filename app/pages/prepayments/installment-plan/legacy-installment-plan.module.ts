/*
 * Maps the empty child path to LegacyInstallmentPlanPage, so a parent route can load it as a
 * module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { LegacyInstallmentPlanPage } from './legacy-installment-plan.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: LegacyInstallmentPlanPage }])] })
export class LegacyInstallmentPlanPageModule {}
