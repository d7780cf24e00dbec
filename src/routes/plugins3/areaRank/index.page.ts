/*
 * Shows a member's region levels and accounts above the franchisees of the region. The reply to
 * `info` also supplies the awards by which that list can be narrowed.
 */
import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { accountFigure, personOf } from '@/modules/records/recordParts'
import { areaRankApi } from './api'

export default defineIncomeCentre({
  title: '区域排行',
  info: areaRankApi.info,
  marks: ({ level_map }) => [level_map],
  tiles: ({ accountList = [] }) => accountList.map(({ text, price }) => accountFigure({ text, price })),
  caption: '加盟商',
  // Without awards there is no filter. The entry 全部奖项 has an empty query, so choosing it sends no
  // `award_id`.
  filters: ({ award_list = [] }) =>
    award_list.length
      ? [
          {
            kind: 'choice',
            title: '选择奖项',
            placeholder: '全部奖项',
            options: [
              { name: '全部奖项', query: {} },
              ...award_list.map(({ id, name }) => ({ name, query: { award_id: id } })),
            ],
          },
        ]
      : [],
  list: areaRankApi.franchisees,
  limit: 10,
  // `user` may be null, and `personOf` is then given an empty object.
  row: ({ user }) => ({ person: personOf(user ?? {}) }),
})
