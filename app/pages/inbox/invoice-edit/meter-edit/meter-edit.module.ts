/*
 * Puts `MeterEditPage` at the empty path, so the parent route alone decides the address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { MeterEditPage } from './meter-edit.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: MeterEditPage }])] })
export class MeterEditPageModule {}
