/*
 * Shows the inbox page at the empty path and hands `guarded` a lazy import for
 * `legacy-installment-plan`, the path segment that `InstallmentTeaserComponent.openWizard` ends
 * on.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { guarded } from '../../../shell/page/routes';
import { LegacyInboxPage } from './legacy-inbox.page';

const routes: Routes = [
  { path: '', component: LegacyInboxPage },
  guarded('legacy-installment-plan', () =>
    import('../../prepayments/installment-plan/legacy-installment-plan.module').then(
      (m) => m.LegacyInstallmentPlanPageModule,
    ),
  ),
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class LegacyInboxPageModule {}
