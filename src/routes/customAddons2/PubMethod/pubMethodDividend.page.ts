import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { safeParseJSON } from '@/utils/values/data'
import { handleTime } from '@/utils/values/dates'
import { pubMethodApi } from './api'
import { namesOf } from './conversions'

export default withQuery({ drinksName: '' }, ({ drinksName }) => {
  const { drinks } = namesOf({ drinks_name: safeParseJSON(drinksName, '') })
  return defineLedger({
    title: '分红中心',
    info: pubMethodApi.getCapitalData,
    infoFirst: true,
    reload: 'show',
    head: ({ settle_money, frozen_money, drinks_num, is_show_bonus }) => ({
      figures: [
        { title: '累计获得分红', value: settle_money },
        { title: '当前待分红', value: frozen_money },
        ...(is_show_bonus === 1 ? [{ title: `当前${drinks}`, value: drinks_num }] : []),
      ],
    }),
    list: pubMethodApi.getUserCapitalList,
    limit: 10,
    row: (dividend) => ({
      title: dividend.desc || '-',
      amount: signed('add', dividend.settle_money),
      time: `时间：${handleTime(dividend.created_at)}`,
    }),
  })
})
