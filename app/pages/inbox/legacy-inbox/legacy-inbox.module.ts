import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { LegacyInboxPage } from './legacy-inbox.page';

const routes: Routes = [{ path: '', component: LegacyInboxPage }];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class LegacyInboxPageModule {}
