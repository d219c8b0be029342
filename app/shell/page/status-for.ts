import type { LoadState } from '../../services/general/cached-load';
import { getLink, type ResourceLink } from '../../services/general/resource-links';

type Status = Pick<LoadState<unknown>, 'status'>;

/** An account without the link is never asked about: it has nothing, and nobody is to wait for it. */
export const statusFor = ({ status }: Status, links: ResourceLink[], rel: string): Status['status'] =>
  getLink(links, rel) === undefined ? 'SUCCESS' : status;
