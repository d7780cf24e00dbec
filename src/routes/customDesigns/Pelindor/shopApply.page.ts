import { h } from 'vue'
import { defineApplication } from '@/modules/application/defineApplication'
import {
  locationAnswers,
  locationOf,
  type LocationAnswers,
  type ShopLocation,
} from '@/modules/recruitment/shopLocation'
import { shopOutcome } from '@/modules/recruitment/shopOutcome'
import ShopSteps from '@/modules/recruitment/ShopSteps.vue'
import { noReviewResult } from '@/modules/result/reviewResult'
import { usePage } from '@/platform/pages'
import { ApplyStep } from '@/utils/api/records/recruitment'
import { orLeave } from '@/utils/server/orLeave'
import { withQuery } from '@/utils/page/withQuery'
import { CheckStatus, shopEntryApi, type ShopApplyForm } from './applicationApi'
import { entryColour } from './entryColour'

/** An application as its form edits it. */
type Entry = Omit<ShopApplyForm, keyof ShopLocation> & LocationAnswers

const entryOf = (sent: Partial<ShopApplyForm> = {}): Entry => ({
  ...locationAnswers(sent),
  id: sent.id ?? 0,
  store_name: sent.store_name ?? '',
  shop_owner: sent.shop_owner ?? '',
  shop_mobile: String(sent.shop_mobile ?? ''),
  address: sent.address ?? '',
  store_desc: sent.store_desc ?? '',
  logo_img: sent.logo_img ?? '',
  license_img: sent.license_img ?? '',
  store_background: sent.store_background ?? '',
})

const steps: Record<number, number> = {
  [CheckStatus.waiting]: ApplyStep.underReview,
  [CheckStatus.approved]: ApplyStep.approved,
  [CheckStatus.refused]: ApplyStep.refused,
}

export default withQuery({}, () => {
  const page = usePage({ accent: entryColour })

  return defineApplication({
    title: '申请入驻',
    load: async () => (await orLeave(page, shopEntryApi.state(), 400)) ?? {},
    head: (isOver) =>
      h(ShopSteps, {
        steps: [
          { name: '基础信息', picture: 'addons/Store/userinfo_check.png', isReached: true },
          { name: '完成', picture: `addons/Store/${isOver ? 'over_check' : 'over'}.png`, isReached: isOver },
        ],
      }),
    outcome({ store, store_account: account }) {
      if (!store) return undefined
      const told = shopOutcome(steps[store.check_status], {
        shop: '小店',
        reason: store.check_remark,
        office: account && { link: account.store_login_url, account: account.account },
      })
      return told ?? noReviewResult
    },
    values: ({ store }) => entryOf(store),
    fields: () => [
      { name: 'store_name', kind: 'text', label: '小店名称', required: '请输入小店名称', maxlength: 30 },
      { name: 'shop_owner', kind: 'text', label: '联系人姓名', required: '请输入联系人姓名', maxlength: 20 },
      { name: 'shop_mobile', kind: 'mobile', label: '联系人手机号码', required: '请输入联系人手机号码' },
      { name: 'region', kind: 'region', label: '所属区域', required: '请选择小店所属区域' },
      { name: 'place', kind: 'place', label: '地图位置', required: '请选择小店的地图位置' },
      { name: 'address', kind: 'text', label: '详细地址', required: '请输入小店详细地址', maxlength: 100 },
      {
        name: 'store_desc',
        kind: 'textarea',
        label: '小店介绍',
        required: '请输入小店介绍',
        maxlength: 200,
      },
      { name: 'logo_img', kind: 'picture', label: '小店logo', required: '请上传门诊logo' },
      { name: 'license_img', kind: 'picture', label: '营业执照', required: '请上传营业执照' },
      { name: 'store_background', kind: 'picture', label: '背景图' },
    ],
    async send({ region, place, ...same }) {
      const location = locationOf({ region, place })
      const { province_id, city_id, district_id } = location
      const ids = {
        province_id: String(province_id),
        city_id: String(city_id),
        district_id: String(district_id),
      }
      await shopEntryApi.apply({ ...same, ...location, ...ids }, { showDone: true })
    },
  })
})
