import type { AppVersionRecord } from '@/utils/api/appVersion'
import { slice } from '../engine'

/** The newest version of the app. The one that a browser counts as installed is up to date. */
export const newestVersion = slice((): AppVersionRecord => ({
  version_num: 100,
  version: '1.0.0',
  package_type: 1,
  edition_force: 0,
  download_url: '',
  describe: '',
}))
