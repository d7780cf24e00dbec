import { sample } from '../engine/samples'

/** Nothing in the app leads to these pages. Malls have them in links of their own, made long ago. */
const how = { openedBy: 'links that malls have stored' }

sample('/decorate/index', {}, how)
sample('/plugins/BusinessBonus/applyResult', {}, how)
sample('/plugins/CloudStock/agreementsDetail', {}, how)
sample('/plugins/pages/order/zfbPay', {}, how)
sample('/plugins/pages/settings/about', {}, how)
sample('/plugins2/Store/mall/storeDetail', { store_id: 3 }, how)
sample('/plugins3/ContributionRelease/store/selectGoods', {}, how)
const bought = { params: JSON.stringify({ goods_id: 3, num: 1 }) }
sample('/customAddons2/AreaPartner/order/OrderSubmit', bought, how)
sample('/customAddons2/AreaPartner/order/paySuccess', {}, how)

sample('/plugins/pages/schemes/index', {}, { openedBy: 'the mini program in which the app runs' })
