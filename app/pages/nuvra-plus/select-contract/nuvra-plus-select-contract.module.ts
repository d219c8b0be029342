/*
 * Routing shell that shows the contract choice at the empty path below its parent's address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NuvraPlusSelectContractPage } from './nuvra-plus-select-contract.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NuvraPlusSelectContractPage }])] })
export class NuvraPlusSelectContractPageModule {}
