import { defineConversion } from '@/modules/transfer/accountTransfers'
import { converted, turnsInto } from '@/modules/transfer/converted'
import { withQuery } from '@/utils/page/withQuery'
import { told } from '@/utils/values/told'
import { digitalApi } from '../api'

export default withQuery({ from: '', to: '' }, (accounts) =>
  defineConversion({
    title: ({ from_text, to_text }) => turnsInto(from_text, to_text),
    load: () => digitalApi.previewConvert(accounts),
    account: ({ from_text, currency }) => ({ name: from_text, holds: currency }),
    terms: ({ from_ratio, from_text, to_ratio, to_text }) =>
      told`${from_ratio}个${from_text}转换${to_ratio}个${to_text}`,
    estimate: (amount, { from_ratio, to_ratio }) => converted(amount, to_ratio, from_ratio),
    button: '确认转换',
    send: (sent) => digitalApi.convert.reply({ ...accounts, ...sent }),
  }),
)
