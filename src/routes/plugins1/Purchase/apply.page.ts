import { NoticeBar as VanNoticeBar } from 'vant'
import { h } from 'vue'
import { idCardSamples } from '@/components/pictures/idCardSamples'
import { defineApplication } from '@/modules/application/defineApplication'
import { checkMobile } from '@/modules/form/checks'
import { purchaseApi, PurchaserState, type PurchaserApplication } from './api'

const required = '资料未填写完整'
const picture = {
  kind: 'picture',
  required,
  maxBytes: 5_120_000,
  tooBigText: '上传图片不能超出5Mb',
} as const
const mobileWords = '请输入正确的手机号'

const blank: PurchaserApplication = {
  store_info: '',
  mobile: '',
  license: '',
  idcart_front: '',
  idcart_back: '',
  idcart_hands: '',
  is_poss: PurchaserState.open,
}

export default defineApplication({
  title: '申请成为采购商',
  load: async () => ({ sent: await purchaseApi.applyIndex() }),
  outcome({ sent }) {
    const state = sent?.is_poss ?? PurchaserState.open
    if (state === PurchaserState.open) return undefined
    if (state === PurchaserState.refused)
      return {
        look: 'failed',
        title: '审核不通过',
        text: '请修改资料后重新提交',
        buttons: [{ name: '重新提交', again: true }],
      }
    return {
      look: 'done',
      title: '您已是采购商',
      buttons: [{ name: '去采购', leads: '/plugins1/Purchase/index' }],
    }
  },
  panel: ({ sent }) =>
    sent?.is_poss === PurchaserState.open
      ? h(VanNoticeBar, { text: '资料已提交，审核期间可以修改', leftIcon: 'clock-o' })
      : undefined,
  values: ({ sent }) => ({ ...blank, ...sent, is_poss: PurchaserState.open }),
  fields: () => [
    {
      name: 'store_info',
      kind: 'textarea',
      label: '店铺信息',
      placeholder: '请输入店铺名称、地址和主营商品',
      required,
    },
    { ...picture, name: 'license', label: '营业执照' },
    { ...picture, name: 'idcart_front', label: '身份证人像面', sample: idCardSamples.portrait },
    { ...picture, name: 'idcart_back', label: '身份证国徽面', sample: idCardSamples.emblem },
    { ...picture, name: 'idcart_hands', label: '手持身份证' },
    {
      name: 'mobile',
      kind: 'mobile',
      label: '联系手机号',
      required: mobileWords,
      check: checkMobile(mobileWords),
    },
  ],
  leaves: true,
  async send(application) {
    await purchaseApi.apply(application, { showLoading: true, showDone: true })
  },
})
