import { showPlace } from '@/platform/map'
import type { CardMerchant } from './records'

export const showMerchant = ({ merchant_name: name, address, latitude, longitude }: CardMerchant) =>
  showPlace({ name, address, latitude, longitude })
