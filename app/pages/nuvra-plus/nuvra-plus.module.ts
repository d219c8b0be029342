/*
 * Routes for the programme's home and its three joining steps. The parent route has no component,
 * so a step takes the place of the home page instead of being drawn inside it. The path names must
 * match the addresses in `joiningPaths`, which the pages navigate to.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { NuvraPlusPage } from './nuvra-plus.page';

const routes: Routes = [
  {
    path: '',
    children: [
      { path: '', component: NuvraPlusPage },
      {
        path: 'nuvra-plus-select-contract',
        loadChildren: () =>
          import('./select-contract/nuvra-plus-select-contract.module').then(
            (m) => m.NuvraPlusSelectContractPageModule,
          ),
      },
      {
        path: 'nuvra-plus-conditions',
        loadChildren: () =>
          import('./conditions/nuvra-plus-conditions.module').then((m) => m.NuvraPlusConditionsPageModule),
      },
      {
        path: 'nuvra-plus-share',
        loadChildren: () => import('./share/nuvra-plus-share.module').then((m) => m.NuvraPlusSharePageModule),
      },
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class NuvraPlusPageModule {}
