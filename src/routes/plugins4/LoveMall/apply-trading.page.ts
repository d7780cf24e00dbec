import type { RegionChoice } from '@/components/region/regions'
import { defineApplication } from '@/modules/application/defineApplication'
import { applyTip } from './agentOutcome'
import { ApplyStatus, loveMallApiMap } from './api'
import { applicantFields } from './applicantFields'
import { pickedPlace } from './pickedPlace'
import type { CentreApplication } from './trades'

interface CentreForm extends Omit<CentreApplication, 'province' | 'city'> {
  region: RegionChoice | null
}

/** The city of an earlier try, else the one in which no centre was found. */
function regionOf({ province = '', city = '' }: Partial<CentreApplication>): RegionChoice | null {
  if (!city) return null
  return { province, city, district: '', province_id: '', city_id: '', district_id: '', detail: '' }
}

/** Who wants to open a centre in a city without one. */
export default defineApplication({
  title: '申请通证中心',
  load: () => loveMallApiMap.centreStanding(),
  outcome: ({ status, applyInfo }) =>
    status === ApplyStatus.approved
      ? {
          look: 'done',
          title: '您的通证中心已开通',
          buttons: [{ name: '中心设置', leads: '/plugins4/LoveMall/trade-setting' }, { name: '返回' }],
        }
      : applyTip(status, applyInfo),
  values: ({
    applyInfo: { exchange_name = '', name = '', mobile = '', note = '', ...place } = {},
  }): CentreForm => ({
    region: regionOf(place.city ? place : pickedPlace.get()),
    exchange_name,
    name,
    mobile,
    note,
  }),
  fields: () => [
    {
      name: 'region',
      kind: 'region',
      level: 2,
      label: '所在城市',
      placeholder: '请选择城市',
      required: '请选择城市',
    },
    {
      name: 'exchange_name',
      kind: 'text',
      label: '中心名称',
      placeholder: '请输入中心名称',
      required: '请输入中心名称',
    },
    ...applicantFields,
  ],
  submitText: '提交申请',
  async send({ region, exchange_name, name, mobile, note }) {
    const { province = '', city = '' } = region ?? {}
    await loveMallApiMap.applyCentre({
      province,
      city,
      mobile,
      exchange_name: exchange_name.trim(),
      name: name.trim(),
      note: note.trim(),
    })
  },
})
