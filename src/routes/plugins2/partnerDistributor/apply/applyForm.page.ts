import type { RegionChoice } from '@/components/region/regions'
import { defineApplication } from '@/modules/application/defineApplication'
import { checkMobile } from '@/modules/form/checks'
import { partnerDistributorApi } from '../api'

export default defineApplication({
  title: '申请代理',
  load: () => partnerDistributorApi.identities(),
  values: () => ({
    identity_id: '' as number | string,
    name: '',
    mobile: '',
    region: null as RegionChoice | null,
    parent_id: '',
  }),
  fields: (_, { list }) => [
    {
      name: 'identity_id',
      kind: 'select',
      label: '申请身份',
      placeholder: '请选择申请身份',
      required: '请选择申请身份',
      options: list.map(({ id, name }) => ({ text: name, value: id })),
    },
    {
      name: 'name',
      kind: 'text',
      label: '真实姓名',
      placeholder: '请输入真实姓名',
      required: '请输入真实姓名',
    },
    {
      name: 'mobile',
      kind: 'mobile',
      label: '手机号',
      placeholder: '请输入手机号',
      required: '请输入手机号',
      check: checkMobile(),
    },
    { name: 'region', kind: 'region', label: '申请区域', required: '请选择申请区域' },
    {
      name: 'parent_id',
      kind: 'number',
      label: '服务中心创始人ID',
      placeholder: '没有可不填',
    },
  ],
  submitText: '提交申请',
  async send({ region, ...application }) {
    const { province_id = '', city_id = '', district_id = '' } = region ?? {}
    await partnerDistributorApi.apply(
      { ...application, province_id, city_id, district_id },
      { showLoading: true, showDone: true },
    )
    return '/plugins2/partnerDistributor/apply/myApply'
  },
})
