/*
 * Lists the goods in the member's cloud stock, with the total on top. The total comes with the
 * list's own reply, as this page loads no separate info.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { told } from '@/utils/values/told'
import { servicePointApi } from '../api'

const folder = '/plugins3/ServicePointAppointment'

export default defineLedger({
  title: '我的库存',
  list: servicePointApi.stock.list,
  // Rows are told apart by goods, so a goods may appear only once.
  key: ({ goods_id }) => goods_id,
  reload: 'list',
  head: (_, { totalData }) => ({
    main: { title: '总云仓库存', value: totalData },
    buttons: [{ name: '库存明细', opens: `${folder}/MakeStock/inventoryDetails` }],
  }),
  // `is_service_user` holds for the whole page and allows passing stock on, while `is_mine`
  // belongs to the row and allows writing off. A row may have both buttons, or neither.
  row: ({ goods_id, goods, num, is_mine }, { is_service_user }) => ({
    title: told`商品编号 : ${goods_id}`,
    goods: [
      { pic_url: goods?.cover_pic ?? '', goods_name: goods?.goods_name ?? '', note: told`云库存：${num}/组` },
    ],
    actions: [
      ...(is_service_user === 1
        ? [
            {
              name: '分发下级',
              opens: `${folder}/MakeStock/distributionSubordinate?goods_id=${goods_id}`,
            },
          ]
        : []),
      ...(is_mine === 1 ? [{ name: '去核销', opens: `${folder}/index` }] : []),
    ],
  }),
})
