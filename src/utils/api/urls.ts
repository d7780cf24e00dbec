import { buildConfig } from '@/utils/server/buildConfig'
import { collapseSlashes, type Endpoints } from '@/utils/server/contract'
import { mallApi } from '.'
import { addonCalls } from './addons'

type Urls<Group> = { [Name in keyof Group]: Group[Name] extends { url: string } ? string : Urls<Group[Name]> }

function urlsOf<Group extends object>(endpoints: Endpoints<Group>): Urls<Endpoints<Group>> {
  const entries = Object.entries<{ url: string } | Endpoints<object>>(endpoints)
  return Object.fromEntries(
    entries.map(([name, entry]) => [name, 'url' in entry ? entry.url : urlsOf(entry)]),
  ) as Urls<Endpoints<Group>>
}

/** The same endpoints as plain addresses, for callers that hand an address on. */
export const $api = {
  ...urlsOf(mallApi),
  ...urlsOf(addonCalls),
  env: buildConfig.api_root,
  img_url: buildConfig.STATIC_DOMAIN,
  plugins_img_url: collapseSlashes(`${buildConfig.STATIC_DOMAIN}/addons/`),
  weixinOriginalId: buildConfig.weixinOriginalId,
}
