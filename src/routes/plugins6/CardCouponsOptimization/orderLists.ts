const folder = '/plugins6/CardCouponsOptimization'

/** The add-on's order lists; the title of each opens the others. */
export const orderLists = [
  { name: '商城订单', type: 'mall', url: `${folder}/orderList` },
  { name: '电影订单', type: 'film', url: `${folder}/movieOrderList` },
  { name: '蛋糕订单', type: 'cake', url: `${folder}/cakeOrderList` },
]
