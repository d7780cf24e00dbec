import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { prizeRow } from '@/modules/records/prizeRow'
import { interestTip } from '@/modules/records/recordParts'
import { bossWeightBonusApi, TileType, type CentreTile } from './api'

/** The tiles that choose what is listed. */
const choosing = (tiles: readonly CentreTile[]) => tiles.filter(({ type }) => type !== TileType.stock)

export default defineIncomeCentre({
  title: '股东加权分红',
  info: bossWeightBonusApi.centre,
  infoFirst: true,
  // The stock index may have been given away meanwhile.
  reload: 'show',
  marks: (info) => [interestTip(info)],
  rights: 'BossWeightBonus',
  tiles: ({ accountList = [] }) =>
    accountList.map((tile) => ({
      title: tile.text,
      value: tile.price,
      ...(tile.type === TileType.stock
        ? { opens: '/plugins3/BossWeightBonus/index' }
        : { tab: choosing(accountList).indexOf(tile) }),
    })),
  tabs: ({ accountList = [] }) => choosing(accountList).map(({ type }) => ({ query: { type } })),
  caption: '结算记录',
  list: bossWeightBonusApi.settlements,
  limit: 10,
  row: ({ start_time, end_time, type_desc, commission, amounts }, _, member) => ({
    ...prizeRow.captioned(member, amounts),
    lines: {
      开始日期: start_time,
      结束日期: end_time,
      分红类型: type_desc,
      到账金额: Number(commission) > 0 ? commission : undefined,
    },
  }),
})
