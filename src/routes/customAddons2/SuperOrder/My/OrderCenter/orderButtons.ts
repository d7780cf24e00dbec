import { askForm } from '@/modules/form/askForm'
import { addressButton } from '@/modules/orders/addressButton'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { superOrderApi, type DeclarationOrder } from '../../api'

type Button = OrderButton<DeclarationOrder>

const viewLogistics: Button = {
  key: 'logistics',
  name: '查看物流',
  act: ({ id }) => openPage('./viewLogistics', { order_id: id }),
}

const editRemark: Button = {
  key: 'remark',
  name: '修改备注',
  async act({ id, remark = '' }, { changed }) {
    const isSaved = await askForm({
      title: '货品备注',
      values: { remark },
      fields: [{ name: 'remark', kind: 'textarea', label: '备注', placeholder: '请输入备注内容' }],
      send: (values) => superOrderApi.editRemark({ id, ...values }),
    })
    if (!isSaved) return
    toast('修改备注成功')
    changed()
  },
}

const confirmReceipt: Button = {
  key: 'sign',
  name: '确认收货',
  look: 'main',
  async act({ id }, { changed }) {
    if (!(await askModal({ title: '确认收货', content: '是否确认收货' }))) return
    await superOrderApi.confirm({ order_id: id }, { showLoading: true })
    toast('确认收货成功')
    changed()
  },
}

const ship: Button = {
  key: 'ship',
  name: '发货',
  look: 'main',
  act: ({ id }, { changed }) => openPage('./orderShipped', { id }, { on: { update: changed } }),
}

/** The server says what can be done with an order. */
export function declarationButtons(order: DeclarationOrder): Button[] {
  const allowed: [boolean, Button][] = [
    [order.isDeliveryLog, viewLogistics],
    [order.isEditRemark, editRemark],
    [order.isSign, confirmReceipt],
    [order.isShipping, ship],
    [order.isEditAddress, addressButton('SuperOrder')],
  ]
  return allowed.filter(([isAllowed]) => isAllowed).map(([, button]) => button)
}
