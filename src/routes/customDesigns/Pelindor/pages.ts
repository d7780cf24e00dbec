import { formatAddress } from '@/platform/pages'

export const cartPage = '/customDesigns/Pelindor/cart/index'
export const orderPage = '/customDesigns/Pelindor/order/orderSubmit'
export const shopPage = (store_id: number) =>
  formatAddress({ route: '/customDesigns/Pelindor/shopPagesUI', query: { store_id } })
