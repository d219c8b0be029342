/*
 * Routes the offers: the empty path shows the list, and an offer's id leads to its separately
 * loaded detail page.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { guarded } from '../../shell/page/routes';
import { BenefitsPage } from './benefits.page';

/**
 * An address without an id has no offer to show and goes back to the list.
 */
const routes: Routes = [
  { path: '', component: BenefitsPage },
  guarded('benefit-detail/:id', () => import('./detail/benefit-detail.module').then((m) => m.BenefitDetailPageModule)),
  { path: 'benefit-detail', redirectTo: '' },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class BenefitsPageModule {}
