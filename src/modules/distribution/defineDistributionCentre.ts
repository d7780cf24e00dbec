import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { ledgerList } from '@/modules/ledger/defineLedger'
import { withUnit } from '@/modules/ledger/recordParts'
import { mallApi } from '@/utils/api'
import { CommissionList } from '@/utils/api/records/promotion'
import { accountTiles, commissionLines } from './commission'
import { forMembers } from './membership'

const { info, logList: list } = mallApi.promotion.distribution

const settled = ledgerList({
  list,
  query: { list_type: CommissionList.settled },
  limit: 10,
  row: (row) => ({ lines: commissionLines(row) }),
})
/** Some of what isn't settled comes back in parts. */
const unsettled = ledgerList({
  list,
  query: { list_type: CommissionList.unsettled },
  limit: 10,
  row: (row) => ({
    lines: {
      ...commissionLines(row),
      ...(row.is_regular_bonus === 1 && {
        待返金额: withUnit(row.regular_bonus_freeze_commission),
        已返金额: withUnit(row.regular_bonus_unfreeze_commission),
      }),
    },
  }),
})

interface Programme {
  /** Unless the mall has a name of its own for it. */
  title: string
  /** Its key on the page of the levels' rights. */
  rights: string
}

/** The centre of a programme that pays through the mall's distribution accounts. */
export function defineDistributionCentre({ title, rights }: Programme) {
  return defineIncomeCentre({
    title: ({ custom_system }) => custom_system?.title || title,
    info,
    ...forMembers(rights),
    tiles: (accounts) => accountTiles(accounts, { settled: 0, unsettled: 1 }),
    tabs: [{ own: settled }, { own: unsettled }],
  })
}
