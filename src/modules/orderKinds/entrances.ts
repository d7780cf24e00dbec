import { isInstallAddons } from '@/utils/mall/addons'

/**
 * Add-ons that people join by buying goods of the mall. Such a purchase is marked in its addresses; nothing leads
 * elsewhere from there, and who doesn't pay returns to the goods.
 */
const entrances = [
  { mark: 'threeCopyFirst', addon: 'ThreeCopy', goods: '/customAddons1/ThreeCopy/goods/list' },
  { mark: 'doubleCopyFirst', addon: 'DoubleCopy', goods: '/plugins/DoubleCopy/goods/list' },
] as const

type Marks = Record<(typeof entrances)[number]['mark'], string>

export const entranceOf = (query: Marks) =>
  entrances.find(({ mark, addon }) => query[mark] && isInstallAddons(addon))

/** What the address of goods hands on to the submit page. */
export function handedOn(query: Marks & { level: string; source: string }) {
  const { level, source } = query
  if (source === 'brenqui') return { source }
  if (level && isInstallAddons('UpgradeGift')) return { level }
  const entrance = entranceOf(query)
  return entrance && { [entrance.mark]: true }
}

/** Add-ons that get their shoppers back once they have paid, by their name for themselves. */
export const pagesAfterPaying: Record<string, string> = {
  AreaPartner: '/customAddons2/AreaPartner/index',
  CardRights: '/customAddons2/CardRights/MerchantDesks/index',
}
