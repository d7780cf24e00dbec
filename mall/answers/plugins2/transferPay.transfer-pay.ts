import { sample } from '../../engine/samples'

const trade = { pay_money: '186.20', trade_no: 'T20270101000001' }
const openedBy = 'payments that begin elsewhere'
sample('/plugins/pages/transferPay/transferPay', trade, { openedBy })
sample('/plugins2/transferPay/tlpay', { ...trade, trade_type: 'W06-CASHIER' }, { openedBy })
