import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { OptInPage } from './opt-in.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: OptInPage }])] })
export class OptInPageModule {}
