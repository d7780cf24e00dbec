import { defineConversion } from '@/modules/transfer/accountTransfers'
import { converted, turnsInto } from '@/modules/transfer/converted'
import { withQuery } from '@/utils/page/withQuery'
import { energyValueApi } from './api'

export default withQuery({ from: '', to: '' }, (assets) =>
  defineConversion({
    title: ({ from_text, to_text }) => turnsInto(from_text, to_text),
    load: () => energyValueApi.conversionSetting(assets),
    account: ({ from_text, currency_value }) => ({ name: from_text, holds: currency_value }),
    terms: ({ source_ratio = 1, from_text = '', single_ratio = 1, to_text = '' }) =>
      `${source_ratio}个${from_text}转换${single_ratio}个${to_text}`,
    estimate: (amount, { source_ratio, single_ratio }) => converted(amount, single_ratio, source_ratio),
    button: '确认转换',
    password: 'never',
    send: (sent) => energyValueApi.convert.reply({ ...assets, ...sent }),
  }),
)
