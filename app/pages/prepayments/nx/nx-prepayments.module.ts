import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NxPrepaymentsPage } from './nx-prepayments.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NxPrepaymentsPage }])] })
export class NxPrepaymentsPageModule {}
