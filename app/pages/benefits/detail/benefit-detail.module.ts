/*
 * Makes BenefitDetailPage the component at the empty path below the guarded offer route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { BenefitDetailPage } from './benefit-detail.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: BenefitDetailPage }])] })
export class BenefitDetailPageModule {}
