/*
 * Routing shell that shows the share step at the empty path below its parent's address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NuvraPlusSharePage } from './nuvra-plus-share.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NuvraPlusSharePage }])] })
export class NuvraPlusSharePageModule {}
