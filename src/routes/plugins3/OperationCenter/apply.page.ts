import { defineApplication } from '@/modules/application/defineApplication'
import { checkMobile } from '@/modules/form/checks'
import { placeField } from '@/modules/recruitment/shopForm'
import { shopOutcome } from '@/modules/recruitment/shopOutcome'
import { addonCalls } from '@/utils/api/addons'
import { withQuery } from '@/utils/page/withQuery'
import { useLoad } from '@/utils/server/useLoad'
import { operationCenterApi, type CentreApplication } from './api'

const blank: CentreApplication = {
  id: 0,
  center_name: '',
  logo: '',
  license_img: '',
  place: null,
  detail_address: '',
  name: '',
  mobile: '',
}

export default withQuery({}, () => {
  /** Whether a centre needs a licence is what the mall asks of its stores; without an answer none is needed. */
  const stores = useLoad(() => addonCalls.Store.storeRecruit())

  return defineApplication({
    title: '申请运营中心',
    load: () => operationCenterApi.standing(),
    outcome: ({ apply_step, check_remark }) =>
      shopOutcome(apply_step, {
        shop: '运营中心',
        reason: check_remark,
        next: { name: '进入运营中心', leads: '/plugins3/OperationCenter/index' },
      }),
    values: ({ sent }) => ({ ...blank, ...sent }),
    fields: () => [
      { name: 'center_name', kind: 'text', label: '中心名称', required: '请输入中心名称', maxlength: 30 },
      { name: 'logo', kind: 'picture', label: '中心logo', required: '请上传logo' },
      {
        name: 'license_img',
        kind: 'picture',
        label: '营业执照',
        required: stores.data?.settings?.upload_license_image === 1 ? '请上传营业执照' : undefined,
      },
      { ...placeField('/plugins2/Store/store/location', '请选择中心位置'), label: '中心位置' },
      {
        name: 'detail_address',
        kind: 'text',
        label: '详细地址',
        placeholder: '楼层、门牌号等',
        maxlength: 100,
      },
      { name: 'name', kind: 'text', label: '联系人', required: '请输入联系人', maxlength: 20 },
      { name: 'mobile', kind: 'mobile', label: '手机号', required: '请输入手机号', check: checkMobile() },
    ],
    async send(application) {
      await operationCenterApi.apply({ ...application }, { showDone: true })
    },
  })
})
