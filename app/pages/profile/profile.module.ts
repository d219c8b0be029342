import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { splitRoutes } from '../../shell/page/routes';
import { ProfilePage } from './profile.page';

const routes = splitRoutes(ProfilePage, {
  nx: () => import('./nx/profile-nx.module').then((m) => m.ProfileNxPageModule),
  legacy: () => import('./legacy/profile-legacy.module').then((m) => m.ProfileLegacyPageModule),
});

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ProfilePageModule {}
