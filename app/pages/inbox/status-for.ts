import type { LoadState } from '../../services/general/cached-load';
import { getLink, type ResourceLink } from '../../services/general/resource-links';

/** An account without the link is never asked about: it has nothing, and nobody is to wait for it. */
export const statusFor = <T>({ status }: LoadState<T>, links: ResourceLink[], rel: string): LoadState<T>['status'] =>
  getLink(links, rel) === undefined ? 'SUCCESS' : status;
