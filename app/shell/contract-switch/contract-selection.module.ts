import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ContractSelectionModal } from './contract-selection.modal';

/** The list of accounts as a page of its own. */
@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ContractSelectionModal }])] })
export class ContractSelectionPageModule {}
