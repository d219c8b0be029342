/*
 * Hands `splitRoutes` the neutral page and two dynamic imports, so the code of each inbox is
 * fetched when its function is called, not with this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { splitRoutes } from '../../shell/page/routes';
import { InboxPage } from './inbox.page';

const routes = splitRoutes(InboxPage, {
  nx: () => import('./nx-inbox/nx-inbox.module').then((m) => m.NxInboxPageModule),
  legacy: () => import('./legacy-inbox/legacy-inbox.module').then((m) => m.LegacyInboxPageModule),
});

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class InboxPageModule {}
