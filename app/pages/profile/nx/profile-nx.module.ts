import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { guarded } from '../../../shell/page/routes';
import { ProfileNxPage } from './profile-nx.page';

const routes: Routes = [
  { path: '', component: ProfileNxPage },
  guarded('opt-in', () => import('../opt-in/opt-in.module').then((m) => m.OptInPageModule)),
  guarded('opt-in-new', () => import('../opt-in/opt-in-sms-mail.module').then((m) => m.OptInSmsMailPageModule)),
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ProfileNxPageModule {}
