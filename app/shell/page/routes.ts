import type { Type } from '@angular/core';
import type { LoadChildren, Route, Routes } from '@angular/router';
import { AuthGuard } from '../../services/authentication/auth.guard';
import { ContractTypeGuard } from '../../services/contract/contract-type.guard';

/** A page for signed-in customers. */
export const guarded = (path: string, loadChildren: LoadChildren): Route => ({
  path,
  canActivate: [AuthGuard],
  loadChildren,
});

/** The routes of a screen that each backend has a page for. The neutral page shows while no account is selected. */
export const splitRoutes = (neutral: Type<unknown>, { nx, legacy }: Record<'nx' | 'legacy', LoadChildren>): Routes => [
  {
    path: '',
    canActivate: [ContractTypeGuard],
    runGuardsAndResolvers: 'always', // also from one backend's page to the other's
    children: [
      { path: '', canActivate: [ContractTypeGuard], component: neutral },
      { path: 'nx', loadChildren: nx },
      { path: 'legacy', loadChildren: legacy },
      { path: '**', redirectTo: '' },
    ],
  },
];
