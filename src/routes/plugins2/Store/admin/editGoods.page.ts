import { defineApplication } from '@/modules/application/defineApplication'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { listed } from '@/utils/server/failure'
import { sendOnce } from '@/utils/server/sendOnce'
import CategoryField from './CategoryField.vue'
import { storeGoodsApi, type GoodsForm } from './goodsApi'

const newGoods: GoodsForm = {
  id: 0,
  goods_name: '',
  is_virtual: 0,
  cats: [],
  price: '',
  original_price: '',
  cost_price: '',
  stock: '',
  cover_pic: '',
  bannar_pic: [],
}

const kinds = [
  { text: '实体商品', value: 0 },
  { text: '虚拟商品', value: 1 },
]

const amount = (typed: string) => (/^\d+(\.\d{1,2})?$/.test(typed) ? undefined : '金额最多保留两位小数')
const optionalAmount = (typed: string) => (typed ? amount(typed) : undefined)
const count = (typed: string) => (/^\d+$/.test(typed) ? undefined : '商品库存应为整数')

const done = '保存成功'
const save = (goods: Partial<GoodsForm> & { id: number }) =>
  storeGoodsApi.save(goods, { showLoading: true, showDone: done })

/** A new goods that is there though no reply has said so: its picture was uploaded for it alone. */
async function findAdded({ goods_name: keyword, cover_pic }: GoodsForm) {
  const { list } = await storeGoodsApi.list({ page: 1, limit: 10, keyword })
  return list.find((goods) => goods.cover_pic === cover_pic)
}

export default withQuery({ id: 0 }, ({ id }) => {
  const add = sendOnce(save, findAdded, (goods, added) => save({ ...goods, id: added.id }))
  return defineApplication({
    title: id ? '修改商品' : '添加商品',
    async load() {
      const [goods, categories] = await Promise.all([
        id ? storeGoodsApi.detail({ id }) : newGoods,
        listed(storeGoodsApi.categories()),
      ])
      return { goods, categories }
    },
    // A goods that was made elsewhere may lack some of it.
    values: ({ goods }) => ({ ...newGoods, ...goods }),
    fields: (_, { categories }) => [
      { name: 'goods_name', kind: 'text', label: '商品名称', required: '请输入商品名称' },
      { name: 'is_virtual', kind: 'radio', label: '商品类型', options: kinds },
      {
        name: 'cats',
        kind: 'own',
        component: CategoryField,
        props: { categories },
        label: '商品分类',
        // A new store may have none yet.
        required: categories.length ? '请选择商品分类' : undefined,
      },
      { name: 'price', kind: 'number', label: '售价', required: '请输入售价', unit: '元', check: amount },
      { name: 'original_price', kind: 'number', label: '划线价', unit: '元', check: optionalAmount },
      { name: 'cost_price', kind: 'number', label: '成本价', unit: '元', check: optionalAmount },
      {
        name: 'stock',
        kind: 'number',
        label: '库存',
        placeholder: '请输入商品库存',
        required: '请输入商品库存',
        check: count,
      },
      { name: 'cover_pic', kind: 'picture', label: '主图', required: '请上传主图' },
      { name: 'bannar_pic', kind: 'pictures', label: '轮播图', limit: 6 },
    ],
    async send(goods, _, changes) {
      if (id) await save({ ...changes, id })
      else if (await add(goods)) toast(done)
    },
  })
})
