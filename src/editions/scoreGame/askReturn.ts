import { askForm } from '@/modules/form/askForm'
import { toast } from '@/platform/toast'

/** Asks why an order is given back, and answers whether it was; `required` is what who gives no reason is told. */
export async function askReturn(send: (refuse_desc: string) => Promise<unknown>, required?: string) {
  const isReturned = await askForm({
    title: '退单原因',
    values: { refuse_desc: '' },
    fields: [
      { kind: 'textarea', name: 'refuse_desc', placeholder: '请输入退单原因', maxlength: 200, required },
    ],
    send: ({ refuse_desc }) => send(refuse_desc),
  })
  if (isReturned) toast('退单成功')
  return isReturned
}
