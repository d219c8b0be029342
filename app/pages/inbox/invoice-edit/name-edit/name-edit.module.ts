/*
 * Puts `NameEditPage` at the empty path, so the parent route alone decides the address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NameEditPage } from './name-edit.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NameEditPage }])] })
export class NameEditPageModule {}
