import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { LegacyDashboardPage } from './legacy-dashboard.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: LegacyDashboardPage }])] })
export class LegacyDashboardPageModule {}
