/*
 * Lazy entry to the page: its one empty route shows `ThgPage`.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ThgPage } from './thg.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ThgPage }])] })
export class ThgPageModule {}
