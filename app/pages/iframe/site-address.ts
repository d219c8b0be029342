import { safeAddress } from '../../../design-system/foundations/address';
import type { EnvironmentRecord } from '../../environments/environment';
import { parseUrl } from '../../services/general/url-parts';

export type ProcessType = 'PRODUCT_SWITCH' | 'HOME_MOVE';

/** Where a flow begins on the supplier's site. Nothing for a path that is missing, or leads to another host. */
export function siteAddress(
  path: unknown,
  processType: ProcessType,
  { env, sRavevIzUrl }: Pick<EnvironmentRecord, 'env' | 'sRavevIzUrl'>,
): string | undefined {
  if (typeof path !== 'string' || !path) return undefined;
  const page = (path.endsWith('.html') ? path : `${path}.html`).replace('/content/nuvra-de-zwei', '');
  const pathAlone = env === 'UAT' && processType !== 'PRODUCT_SWITCH';
  const address = pathAlone ? page : sRavevIzUrl + page;
  const hostOf = (url: string) => parseUrl(url, sRavevIzUrl)?.host;
  return hostOf(address) === hostOf(sRavevIzUrl) && (!pathAlone || page.startsWith('/'))
    ? safeAddress(address)
    : undefined;
}
