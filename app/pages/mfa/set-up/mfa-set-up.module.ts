/*
 * Gives MfaSetUpModal from the shell a route, so that it can be shown as a page.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { MfaSetUpModal } from '../../../shell/mfa/mfa-set-up.modal';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: MfaSetUpModal }])] })
export class MfaSetUpPageModule {}
