/** Orders of which a part is still to pay. */
export const creditTab = { name: '赊账', query: { order_status: 100 }, onCredit: true }
