import { defineApplication } from '@/modules/application/defineApplication'
import { withQuery } from '@/utils/page/withQuery'
import { HeadType, invoiceApi, type InvoiceHead } from './api'

const empty: InvoiceHead = { head_type: HeadType.personal, title: '', tax_number: '', address: '' }

/** 15 digits once, 18 or 20 digits and letters today. */
const taxNumber = /^[\dA-Z]{15,20}$/i

export default withQuery({ order_id: 0, id: 0 }, ({ order_id, id }) =>
  defineApplication({
    title: '申请开票',
    load: async () => (id ? invoiceApi.detail({ order_id }) : empty),
    values: ({ head_type, title, tax_number, address }): InvoiceHead => ({
      head_type,
      title,
      tax_number,
      address,
    }),
    fields: ({ head_type }) => [
      {
        name: 'head_type',
        kind: 'radio',
        label: '抬头类型',
        options: [
          { value: HeadType.personal, text: '个人' },
          { value: HeadType.company, text: '企业' },
        ],
        required: '请选择抬头类型',
      },
      {
        name: 'title',
        kind: 'text',
        label: '发票抬头',
        placeholder: head_type === HeadType.company ? '请输入企业名称' : '请输入姓名',
        required: '请输入发票抬头',
        maxlength: 50,
      },
      head_type === HeadType.company && {
        name: 'tax_number',
        kind: 'account',
        label: '税号',
        required: '请输入税号',
        maxlength: 20,
        check: (typed) => (taxNumber.test(typed) ? undefined : '请输入正确的税号'),
      },
      {
        name: 'address',
        kind: 'text',
        label: head_type === HeadType.company ? '企业地址' : '地址',
        placeholder: '选填',
        maxlength: 100,
      },
    ],
    async send(head) {
      // What was typed for a company isn't a person's.
      const tax_number = head.head_type === HeadType.company ? head.tax_number : ''
      await invoiceApi.apply({ ...head, tax_number, order_id, ...(id && { id }) })
    },
  }),
)
