/*
 * Routes the empty child path to the iframe page and has the leave guard consulted before it is
 * left.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { IframeLeaveGuard } from './iframe-leave.guard';
import { IframePage } from './iframe.page';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: IframePage, canDeactivate: [IframeLeaveGuard] }])],
})
export class IframePageModule {}
