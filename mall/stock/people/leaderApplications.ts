import type { ShopApplication } from '@/utils/api/records/recruitment'
import { slice } from '../../engine'
import { Applications } from './applications'

/** Who wants to take in their neighbours' parcels. */
export const leaderApplications = slice(
  (mall) => new Applications(({ store_name }: ShopApplication) => store_name, mall),
)
