/*
 * Puts `AddressEditPage` at the empty path, so the parent route alone decides the address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { AddressEditPage } from './address-edit.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: AddressEditPage }])] })
export class AddressEditPageModule {}
