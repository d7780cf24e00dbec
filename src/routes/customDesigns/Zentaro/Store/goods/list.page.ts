import { showPagePoster } from '@/components/poster'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { moneyText } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { clinicGoodsApi, type ClinicGoods } from '../api'
import { officePage } from '../officePage'

const showPoster = ({ id, goods_name, cover_pic, price, original_price }: ClinicGoods) =>
  showPagePoster({
    route: mallGoodsPage(id),
    share_title: goods_name,
    share_img: cover_pic,
    price,
    original_price,
  })

export default officePage(
  defineLedger({
    title: '商品管理',
    list: clinicGoodsApi.list,
    key: ({ id }) => id,
    filters: [{ kind: 'search', placeholder: '请输入商品名', query: (keyword) => ({ keyword }) }],
    emptyText: '暂无商品',
    row: (goods) => ({
      goods: [
        {
          pic_url: goods.cover_pic,
          goods_name: goods.goods_name,
          note: [told`已售 ${goods.sales_num}`, told`库存 ${goods.stock}`].filter(Boolean).join('  '),
          price: moneyText(goods.price),
        },
      ],
      actions: [{ name: '商品海报', run: () => showPoster(goods) }],
    }),
  }),
)
