import type { CurrencyAccountInfo } from '@/utils/api/records/assets'
import type { Amount } from '@/utils/values/money'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export const assetExchangeApi = coreApi('asset/v1/default', {
  texts: ['score'],
  asSent: ['dialog_type'],
  info: get<{}, CurrencyAccountInfo>('index', { showLoading: true }),
  /** How much of the asset buys one piece of the currency at the moment. */
  price: get<{}, { close?: Amount }>('get-real-time-price', { showLoading: true }),
  recharge: post<{ amount: string; address: string }, null>('recharge', { showLoading: true }),
})
