import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ProfileLegacyPage } from './profile-legacy.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: ProfileLegacyPage }])] })
export class ProfileLegacyPageModule {}
