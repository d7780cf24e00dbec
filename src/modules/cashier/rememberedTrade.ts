import { storedText } from '@/platform/storage'

/** The last recharge that was handed to the cashier; it outlives the page, as a payment app may outlast it. */
export const rememberedTrade = storedText('rechargeTradeNo', { personal: true })
