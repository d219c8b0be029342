import type { Area } from './area';

export interface NxInboxResources {
  postbox: { unread: number };
}

export interface LegacyInboxResources {
  postbox: { unread: number };
}

export const inbox: Area<NxInboxResources, LegacyInboxResources> = {
  nx: { resources: () => ({ postbox: { unread: 1 } }) },
  legacy: { resources: () => ({ postbox: { unread: 0 } }) },
};
