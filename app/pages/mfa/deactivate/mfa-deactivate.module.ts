/*
 * Makes MfaDeactivateModal, which lives in the shell, reachable as a routed page at the empty
 * path.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { MfaDeactivateModal } from '../../../shell/mfa/mfa-deactivate.modal';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: MfaDeactivateModal }])] })
export class MfaDeactivatePageModule {}
