import { h } from 'vue'
import RichText from '@/components/RichText.vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { askModal } from '@/platform/modal'
import { withQuery } from '@/utils/page/withQuery'
import { rebateApi } from '../api'
import ActivityNotes from './ActivityNotes.vue'

export default withQuery({ active_id: 0, open_group_id: 0 }, ({ active_id, open_group_id }) => {
  let hasAgreed = false

  /** Who has accepted the agreement isn't asked again. */
  async function agree(html: string) {
    const content = () => h(RichText, { html, style: { textAlign: 'left' } })
    const modal = { title: '拼团协议', content, confirmText: '我同意', cancelText: '拒绝' }
    if (!hasAgreed && (await askModal(modal))) {
      await rebateApi.agree({ active_id })
      hasAgreed = true
    }
    return hasAgreed
  }

  return defineGoodsPage({
    async load() {
      const goods = await rebateApi.activity({ active_id })
      hasAgreed = goods.is_agreed === 1
      return { ...goods, price: goods.group_price, original_price: undefined }
    },
    sales: ({ promote_code_agree, group_check_content }) => [
      {
        name: open_group_id ? '参与拼团' : '我要开团',
        key: 'group_buy_reward',
        order: { active_id, ...(open_group_id && { open_group_id }) },
        agree: async () => !promote_code_agree || agree(promote_code_agree),
        question: group_check_content,
      },
    ],
    unchosen: '默认',
    panel: ({ activity_name, activity_desc }) =>
      h(ActivityNotes, { name: activity_name, words: activity_desc }),
    menu: [
      { icon: 'gift-o', text: '拼团活动', url: '../index' },
      { icon: 'orders-o', text: '我参与的活动', url: '../index?tabIndex=1' },
    ],
  })
})
