import { defineApplication } from '@/modules/application/defineApplication'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { sendOnce } from '@/utils/server/sendOnce'
import { ListKind, miniMallApi, type GoodsRelease } from '../api'
import { checkAmount } from '../checks'

const newGoods: GoodsRelease = {
  id: 0,
  goods_name: '',
  status: ListKind.shared,
  is_sale: 1,
  goods_type: 1,
  price: '',
  stock: '1',
  pictures: [],
  detail: '',
  region: null,
}

const kinds = [
  { text: '共享商品', value: ListKind.shared },
  { text: '购物商品', value: ListKind.shopping },
]
const purposes = [
  { text: '共享', value: 1 },
  { text: '非卖品', value: 0 },
]
const types = [
  { text: '普通商品', value: 1 },
  { text: '祝福虚拟商品', value: 2 },
]

/** They cost a form that is filled in, and stay where they are. */
const isForForm = (status: number) => status === ListKind.form

const count = (typed: string) => (/^\d+$/.test(typed) ? undefined : '商品数量应为整数')

const done = '发布成功'
const save = (goods: Partial<GoodsRelease> & { id: number }) =>
  miniMallApi.release(goods, { showLoading: true, showDone: done })

/** New goods that are up though no reply has said so: their cover was uploaded for them alone. */
async function findReleased({ pictures: [cover] }: GoodsRelease) {
  const { list } = await miniMallApi.own({ page: 1, limit: 10 })
  return list.find(({ cover_pic }) => cover_pic === cover)
}

export default withQuery({ id: 0 }, ({ id }) => {
  const release = sendOnce(save, findReleased, (goods, released) => save({ ...goods, id: released.id }))
  return defineApplication({
    title: id ? '编辑商品' : '发布商品',
    load: async () => (id ? await miniMallApi.released({ goods_id: id }) : newGoods),
    // Goods that were put up elsewhere may lack some of it.
    values: (goods) => ({ ...newGoods, ...goods }),
    fields: ({ status }) => [
      { name: 'pictures', kind: 'pictures', label: '商品图片', limit: 6, required: '请上传商品图片' },
      { name: 'goods_name', kind: 'text', label: '商品名称', maxlength: 60, required: '请输入商品名称' },
      { name: 'detail', kind: 'textarea', label: '商品介绍', maxlength: 500 },
      !isForForm(status) && { name: 'status', kind: 'radio', label: '发布到', options: kinds },
      status === ListKind.shared && { name: 'is_sale', kind: 'radio', label: '用途', options: purposes },
      status === ListKind.shared && { name: 'goods_type', kind: 'radio', label: '商品类型', options: types },
      {
        name: 'price',
        kind: 'number',
        label: '价格',
        required: '请输入价格',
        check: (typed) => (isForForm(status) && Number(typed) === 0 ? undefined : checkAmount(typed)),
      },
      { name: 'stock', kind: 'number', label: '数量', required: '请输入数量', check: count },
      { name: 'region', kind: 'region', label: '所在地' },
    ],
    submitText: id ? '保存' : '发布',
    async send(goods, _, changes) {
      if (id) await save({ ...changes, id })
      else if (await release(goods)) toast(done)
    },
  })
})
