import { defineComponent } from 'vue'
import { askModal } from '@/platform/modal'
import { usePage } from '@/platform/pages'
import { given } from '@/utils/server/failure'
import { qrCodeQueueApi } from './api'
import { boostedText } from './queueWords'
import { useQueueCode } from './useQueueCode'

/** Asks whoever comes by the code of a place whether to boost it; who can't yet is shown the way to. */
export const BoostByCode = defineComponent({
  name: 'BoostByCode',
  setup() {
    const page = usePage()

    async function boost(qr_code_id: number) {
      const boosted = await spend(qrCodeQueueApi.toUserBoost({ qr_code_id }, { showLoading: true }))
      if (page.isLeaving()) return
      const wantsToo = await askModal({
        title: '助力成功！',
        content: boostedText(boosted),
        confirmText: '立即购买',
        cancelText: '知道了',
      })
      if (wantsToo) page.open('/plugins/pages/goods/detail', { proId: boosted.goods_id || 0 })
    }

    const { forget, spend } = useQueueCode(async (codeId) => {
      const totals = await given(qrCodeQueueApi.getUserInfo({}, { showLoading: true }))
      if (page.isLeaving()) return
      const mayBoost = (totals.accumulated_assistance || 0) > (totals.use_assistance || 0)
      const isConfirmed = await askModal({
        title: '',
        content: mayBoost
          ? '是否助力该排位'
          : '暂无助力次数，购买商品可以获得助力次数，请确定是否前往购买商品获得助力次数',
      })
      if (!isConfirmed) forget()
      else if (mayBoost) await boost(codeId)
      else page.open('/customAddons3/QrCodeQueue/goodsList')
    })
    return () => null
  },
})
