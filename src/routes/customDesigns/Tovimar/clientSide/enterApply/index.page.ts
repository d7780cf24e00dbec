import { defineComponent, h, watchEffect } from 'vue'
import { defineApplication } from '@/modules/application/defineApplication'
import { ownerFields } from '@/modules/recruitment/shopForm'
import {
  locationAnswers,
  locationOf,
  type LocationAnswers,
  type ShopLocation,
} from '@/modules/recruitment/shopLocation'
import { shopOutcome } from '@/modules/recruitment/shopOutcome'
import { askModal } from '@/platform/modal'
import { pageInFront, usePage } from '@/platform/pages'
import { useMall } from '@/utils/mall/mall'
import { isLoginMissing, Refusal } from '@/utils/server/failure'
import { entryApi } from '../../api'
import type { EntryForm } from '../../records/entry'
import storeStep from './storeStep.vue'

/** An application as its form edits it. */
type Entry = Omit<EntryForm, keyof ShopLocation> & LocationAnswers

function entryOf(sent: Partial<EntryForm> = {}): Entry {
  return {
    ...locationAnswers(sent),
    id: sent.id ?? '',
    store_name: sent.store_name ?? '',
    c_id: sent.c_id ?? '',
    address: sent.address ?? '',
    store_desc: sent.store_desc ?? '',
    logo_img: sent.logo_img ?? '',
    head_img: sent.head_img ?? '',
    license_img: sent.license_img ?? '',
    medical_license_images: sent.medical_license_images ?? [],
    shop_owner: sent.shop_owner ?? '',
    shop_mobile: String(sent.shop_mobile ?? ''),
    // The code of that time no longer counts.
    vcode: '',
  }
}

/** Who may not even ask is told why, and goes back. */
async function load() {
  const page = pageInFront()
  try {
    return await entryApi.state({}, { showLoading: true })
  } catch (failure) {
    if (failure instanceof Refusal && !isLoginMissing(failure) && !page.isLeaving()) {
      await askModal({ content: failure.message, showCancel: false })
      page.back()
    }
    throw failure
  }
}

const application = defineApplication({
  title: '机构入驻',
  load,
  head: (isOver) => h(storeStep, { active: isOver ? 1 : 0 }),
  outcome: ({ apply_step, store, store_account }) =>
    shopOutcome(apply_step, {
      shop: '机构',
      reason: store?.check_remark,
      office: store_account,
      next: { name: '登录机构后台', leads: '/customDesigns/Tovimar/doctorSide/login' },
    }),
  values: ({ store }) => entryOf(store),
  fields: (entry, { categorys = [] }) => [
    { name: 'store_name', kind: 'text', label: '机构名称', required: '请输入机构名称', maxlength: 30 },
    categorys.length > 0 && {
      name: 'c_id',
      kind: 'select',
      label: '机构分类',
      required: '请选择机构分类',
      options: categorys.map(({ id, name }) => ({ text: name, value: id })),
    },
    { name: 'region', kind: 'region', label: '所在地区', required: '请选择所在地区' },
    { name: 'address', kind: 'text', label: '详细地址', required: '请输入详细地址', maxlength: 100 },
    { name: 'place', kind: 'place', label: '地图位置', required: '请选择地图位置' },
    { name: 'store_desc', kind: 'textarea', label: '机构简介', maxlength: 200 },
    { name: 'logo_img', kind: 'picture', label: '机构logo', required: '请上传机构logo' },
    { name: 'head_img', kind: 'picture', label: '门头照片' },
    { name: 'license_img', kind: 'picture', label: '营业执照', required: '请上传营业执照' },
    {
      name: 'medical_license_images',
      kind: 'pictures',
      label: '医疗机构执业许可证',
      required: '请上传医疗机构执业许可证',
      limit: 6,
    },
    ...ownerFields(entry),
  ],
  async send({ region, place, ...same }) {
    await entryApi.apply({ ...same, ...locationOf({ region, place }) }, { showLoading: true, showDone: true })
  },
})

export default defineComponent(() => {
  const page = usePage()
  const mall = useMall()
  watchEffect(() => (page.bar.shown = !mall.hiddenSpecialInfo))
  return () => h(application)
})
