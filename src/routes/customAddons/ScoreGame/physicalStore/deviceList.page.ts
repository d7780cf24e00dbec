/*
 * Lists the seats for one project in one shop and lets the shopper order a free one. The two ids
 * from the page's query serve twice: they narrow the seats, and they go into the order with the
 * chosen device and seat.
 */
import { scoreShopApi, ServingState } from '@/editions/scoreGame/shopApi'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { listed } from '@/utils/server/failure'
import { useProjectOrder } from './projectOrder'

/** The seats on which a project can be had. */
export default withQuery({ project_id: 0, shop_id: 0 }, (project) => {
  const order = useProjectOrder()
  return defineLedger({
    title: '选择设备',
    // `listed` gives the bare rows, so they are wrapped again in the `list` that a ledger's reply
    // has.
    list: async () => ({ list: await listed(scoreShopApi.seats({ limit: 10, ...project })) }),
    unpaged: true,
    emptyText: '没有找到相关设备',
    // A free seat has a button and no status, a busy one shows its expected wait, and one in any
    // other state is marked as suspended and can't be chosen.
    row({ device_id, device_name, cover_pic = '', code, code_text, device_status, wait_time }) {
      const isBusy = device_status === ServingState.busy
      const isFree = device_status === ServingState.free
      return {
        goods: [{ pic_url: cover_pic, goods_name: device_name, note: code_text }],
        status: isFree
          ? undefined
          : { text: isBusy ? '使用中' : '暂停使用', tone: isBusy ? 'waiting' : 'over' },
        lines: isBusy ? { 预计等待: wait_time } : undefined,
        actions: isFree
          ? [
              {
                name: '可选择',
                run: () => order({ ...project, project_source_id: device_id, device_code: code }),
              },
            ]
          : [],
      }
    },
  })
})
