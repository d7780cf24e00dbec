import { defineCapitalLog } from '@/editions/cloudStock/defineCapitalLog'

export default defineCapitalLog({
  lines: ({ goods_name }) => ({ 商品: goods_name || undefined }),
  filters: [
    {
      kind: 'choice',
      title: '请选择结算状态',
      placeholder: '全部结算状态',
      options: [
        { name: '全部结算状态', query: { is_settle: '' } },
        { name: '未结算', query: { is_settle: 0 } },
        { name: '已结算', query: { is_settle: 1 } },
      ],
    },
  ],
})
