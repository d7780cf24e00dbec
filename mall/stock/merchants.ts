import type { Goods } from './goods'

export interface Merchant {
  id: number
  name: string
  logo: string
}

/** The mall sells for itself what nobody else does. */
export const ownMerchant: Merchant = { id: 0, name: '青禾生活馆', logo: '/static/mall/logo.svg' }

/** Who else sells in it, by the first-level category of their goods. */
const tenants: Record<number, Merchant> = {
  4: { id: 2, name: '素织服饰', logo: '/static/store/merchant-2.svg' },
}

export const merchantOf = ({ categoryId }: Goods) => tenants[Math.floor(categoryId / 10_000)] ?? ownMerchant

export const merchantById = (id: number) =>
  Object.values(tenants).find((merchant) => merchant.id === id) ?? ownMerchant
