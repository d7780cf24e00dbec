/*
 * Takes an offer of token securities, either at a centre or to other members. The loaded terms set
 * the most that can be sold, fill the panel and give the payment fields their first values. On
 * sending, the typed payment ways are gathered and checked first, then the password is asked for,
 * and only then is the sale requested. The id decides both where the offer goes and which list
 * opens afterwards.
 */
import { h } from 'vue'
import { defineApplication } from '@/modules/application/defineApplication'
import { passwordFor } from '@/modules/payPassword/passwordRule'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { cutDecimals, exactAdd, exactDivide, exactMultiply } from '@/utils/values/exact'
import { moneyText } from '@/utils/values/money'
import { loveMallApiMap } from './api'
import { payWaysOf, typedWays, type TypedWays } from './payWays'
import { useTexts } from './texts'
import { amountProblem } from './tradeParts'
import { payWayNames, type SellTerms } from './trades'

interface SaleForm extends TypedWays {
  num: string
}

/** What can be sold so that enough is left for the fee. */
const sellable = ({ tong_securities = 0, handling_fee = 0 }: SellTerms) =>
  cutDecimals(exactDivide(exactMultiply(tong_securities, 100), exactAdd(100, handling_fee)))

/** Offers token securities: at the centre of a city, or without one to other members. */
export default withQuery({ id: 0 }, ({ id: centre }) => {
  // The default 0 stands for no centre. As undefined it also fails the test at the end of send,
  // which then leads to the trade record.
  const id = centre || undefined
  const texts = useTexts()
  return defineApplication({
    title: '我要售卖',
    load: async () => {
      const terms = await loveMallApiMap.sellTerms({ id })
      // The fee is charged on top, so it has to fit into the holding as well: with 105 held and a
      // fee of 5 per cent, 105 × 100 / 105 = 100 can be sold, and the other 5 cover the fee.
      return { sellable: sellable(terms), ...terms }
    },
    panel: ({ sellable, tong_securities_price, handling_fee, sharehold_rate }) =>
      h(RecordPanel, {
        record: {
          lines: {
            [`可售${texts.value.tong_securities_name}`]: sellable.toFixed(2),
            单价: moneyText(tong_securities_price),
            手续费: handling_fee && `售卖数量的${handling_fee}%，另扣${texts.value.tong_securities_name}`,
          },
          actions: sharehold_rate
            ? [
                {
                  name: `转为${texts.value.equity_fund_name}`,
                  opens: '/plugins4/LoveMall/sellto-shareholding',
                },
              ]
            : [],
        },
      }),
    values: ({ pay_ways }): SaleForm => ({ num: '', ...typedWays(pay_ways) }),
    // Depends on the typed values: the bank is asked for, and required, only once the card number
    // holds more than spaces.
    fields: ({ card }, { sellable }) => [
      {
        name: 'num',
        kind: 'number',
        label: '售卖数量',
        placeholder: '请输入售卖数量',
        unit: texts.value.tong_securities_name,
        required: '请输入售卖数量',
        // The limit itself is allowed: with 100 sellable, "100" passes and "100.01" is refused.
        check: (num) => amountProblem(num, sellable, `超过可售${texts.value.tong_securities_name}`),
      },
      {
        name: 'name',
        kind: 'text',
        label: '收款人',
        placeholder: '请输入收款人姓名',
        required: '请输入收款人姓名',
        note: '以下收款方式至少填写一种，买家付款时可见',
      },
      { name: 'wechat', kind: 'text', label: payWayNames.wechat, placeholder: '请输入微信号' },
      { name: 'zhifubao', kind: 'account', label: payWayNames.zhifubao, placeholder: '请输入支付宝账号' },
      { name: 'card', kind: 'digits', label: payWayNames.card, placeholder: '请输入银行卡号' },
      card.trim() !== '' && {
        name: 'bank',
        kind: 'text',
        label: '开户银行',
        placeholder: '请输入开户银行',
        required: '请输入开户银行',
      },
    ],
    submitText: '确认售卖',
    async send({ num, ...typed }, terms) {
      const pay_ways = payWaysOf(typed)
      // No single payment field is required, so the rule that at least one is filled in has to be
      // kept here, before the password is asked for.
      if (!pay_ways.length) {
        toast('请至少填写一种收款方式')
        return false
      }
      const pay_password = await passwordFor(num + texts.value.tong_securities_name, terms)
      // Only undefined stops the sale; any other answer, even an empty one, is sent on.
      if (pay_password === undefined) return false
      await loveMallApiMap.sell({ id, num, pay_ways, pay_password }, { showDone: true })
      return id ? '/plugins4/LoveMall/order-list' : '/plugins4/LoveMall/trade-record'
    },
  })
})
