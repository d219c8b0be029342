/** The address of a further resource, as the backends return them with an account or a resource. */
export interface ResourceLink {
  rel: string;
  href: string;
}

export const getLink = (links: ResourceLink[] | undefined, rel: string): string | undefined =>
  links?.find((link) => link.rel === rel)?.href;

/** For a change that can't go anywhere else. */
export function demandLink(links: ResourceLink[], rel: string): string {
  const link = getLink(links, rel);
  if (link === undefined) throw new Error(`The account has no link "${rel}"`);
  return link;
}
