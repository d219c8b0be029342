/*
 * Sends every path below the one that loads this module to the placeholder page, by a wildcard
 * route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ComingPage } from './coming.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '**', component: ComingPage }])] })
export class ComingPageModule {}
