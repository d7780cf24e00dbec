import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** An update package is installed in place, before the app restarts; the other is an installer or a download page. */
export const PackageType = { installer: 0, update: 1 } as const

/** The newest version of the app for one kind of phone. */
export interface AppVersionRecord {
  /** Compared with the installed version's code. */
  version_num: number | string
  version: string
  /** A `PackageType`. */
  package_type: number
  /** 1: the app can't be used without it. */
  edition_force: number
  download_url: string
  /** The release notes. */
  describe: string
  edition_name?: string
}

export const versionApi = coreApi('v1/mall', {
  numbers: ['edition_force'],
  texts: ['version_num'],
  newest: get<{ app_type: 'android' | 'ios' }, AppVersionRecord>('check-app-version'),
})
