/*
 * Makes the page for adding a contract loadable on demand, at the empty path below its route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AddContractPage } from './add-contract.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: AddContractPage }])] })
export class AddContractPageModule {}
