/*
 * Shows a member's pub: drinks still to be released, totals and the list of barrels, with a button
 * to throw in another. The pub data is loaded as info and gives the title, the head and the asset
 * names used in each row. A throw reports 'changed' so that the page can show the new amounts.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { askModal } from '@/platform/modal'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { pubMethodApi, type PubData } from './api'
import { namesOf } from './conversions'

async function throwBarrel({ barrel_grain, barrel_drinks, ...pub }: Partial<PubData>) {
  const { grain, drinks } = namesOf(pub)
  const content = `投1桶需要${barrel_grain}${grain}，酿出的${barrel_drinks}${drinks}随每日任务释放。确定投桶吗？`
  // Cancelling returns undefined, so nothing is sent and no change is reported.
  if (!(await askModal({ content }))) return undefined
  // The number must stay in step with the question, which names the cost of one barrel.
  await pubMethodApi.getThrowBarrel({ num: 1 }, { showDone: true })
  return 'changed'
}

export default defineLedger({
  title: ({ pub_name = '' }) => pub_name,
  info: pubMethodApi.getPubMethodData,
  infoFirst: true,
  head: (pub) => {
    const { grain, drinks } = namesOf(pub)
    // The question quotes amounts from the pub data, hence `needs: 'info'`.
    return {
      main: { title: `待释放${drinks}`, value: pub.wait_drinks },
      buttons: [{ name: '投桶', needs: 'info', run: () => throwBarrel(pub) }],
      figures: [
        { title: '酒桶', value: pub.barrel_num },
        { title: `已释放${drinks}`, value: pub.release_drinks },
        { title: `当前${grain}`, value: pub.grain_num },
      ],
    }
  },
  caption: '我的酒桶',
  list: pubMethodApi.getPubDetail,
  limit: 10,
  // Barrels carry no asset names; these come from the pub, passed as third argument.
  row: (barrel, _, pub) => {
    const { grain, drinks } = namesOf(pub)
    return {
      title: told`酒桶 ${barrel.id}`,
      time: handleTime(barrel.created_at),
      figures: [
        { title: `投入${grain}`, value: barrel.grain_num },
        { title: `酿出${drinks}`, value: barrel.drinks_num },
        { title: '已释放', value: barrel.release_num },
      ],
    }
  },
})
