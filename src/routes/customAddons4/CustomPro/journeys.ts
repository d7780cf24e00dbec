import { usePage } from '@/platform/pages'
import { customProApi } from './api'
import { bottleSales, type Opened } from './bottles'
import { boxChoice } from './boxChoice'
import { savedBefore } from './savedBefore'

/** From a wine to its order: alone, or in the box that was designed for it. */
export function useWineSales(chosen: Opened) {
  const page = usePage()
  return bottleSales(chosen, customProApi.getBodyInfo, async (_, { choice: wine_config }) => {
    const { wine_box_config = {} } = await savedBefore(chosen.is_new)
    await customProApi.toSaveConfig({ wine_config, wine_box_config })
    page.open('/customAddons4/CustomPro/orderSubmit', { type: 'buy_now' })
  })
}

/** From a box to its labels. */
export function useBoxSales(chosen: Opened) {
  const page = usePage()
  return bottleSales(chosen, customProApi.getBoxInfo, ({ id, goods }, { choice, price }) => {
    boxChoice.set({ id, goods: { ...goods, price }, ...choice })
    page.open('/customAddons4/CustomPro/toCustom', { id, is_new: chosen.is_new })
  })
}
