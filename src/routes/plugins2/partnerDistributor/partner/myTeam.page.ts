import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { agencyColour, countFigures, personLine, roleLabel } from '../agency'
import { partnerDistributorApi } from '../api'

export default defineLedger({
  title: '我的团队',
  head: (_, { optionList }) => ({
    colour: agencyColour,
    person: false,
    figures: countFigures(optionList),
  }),
  list: partnerDistributorApi.team,
  limit: 10,
  emptyText: '暂无数据~',
  row: ({ user, is_channel_provider, level_name, region, parent }) => ({
    person: personOf(user),
    lines: {
      [roleLabel(is_channel_provider)]: level_name,
      区域: region,
      ...(parent && {
        所属服务中心创始人: personLine(parent.user) ?? '',
        服务中心区域: parent.region,
      }),
    },
  }),
})
