import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NxDashboardPage } from './nx-dashboard.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NxDashboardPage }])] })
export class NxDashboardPageModule {}
