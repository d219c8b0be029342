/*
 * Gives MfaInfoModal from the shell a route, so that it can be shown as a page.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { MfaInfoModal } from '../../../shell/mfa/mfa-info.modal';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: MfaInfoModal }])] })
export class MfaInfoPageModule {}
