import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { addonCalls } from '@/utils/api/addons'
import { CommissionList } from '@/utils/api/records/promotion'
import { accountTiles, commissionsIn } from './commission'
import { forMembers } from './membership'

const { info, logList } = addonCalls.promotion.distribution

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
    tabs: [
      { own: commissionsIn(logList, CommissionList.settled) },
      { own: commissionsIn(logList, CommissionList.unsettled) },
    ],
  })
}
