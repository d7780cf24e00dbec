import { moneyText } from '@/utils/values/money'
import type { Marketing } from './api'

/** The line that tells the freight, where the mall charges one. */
export const freightLine = ({ marketing }: Marketing) => ({
  运费: marketing ? moneyText(marketing.deduct?.shipping_fee?.money ?? 0) : undefined,
})
