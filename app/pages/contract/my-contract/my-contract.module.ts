/*
 * Serves the contract page at the empty path below the route that loads it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { MyContractPage } from './my-contract.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: MyContractPage }])] })
export class MyContractPageModule {}
