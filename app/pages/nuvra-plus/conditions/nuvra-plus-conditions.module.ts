/*
 * Routing shell that shows the conditions step at the empty path below its parent's address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NuvraPlusConditionsPage } from './nuvra-plus-conditions.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NuvraPlusConditionsPage }])] })
export class NuvraPlusConditionsPageModule {}
