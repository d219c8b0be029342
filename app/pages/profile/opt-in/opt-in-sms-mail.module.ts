import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { OptInSmsMailModal } from './opt-in-sms-mail.modal';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: OptInSmsMailModal }])] })
export class OptInSmsMailPageModule {}
