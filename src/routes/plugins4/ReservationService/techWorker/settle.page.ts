import { defineApplication, type Outcome } from '@/modules/application/defineApplication'
import { idCardPictures } from '@/modules/form/idCardPictures'
import { noReviewResult } from '@/modules/result/reviewResult'
import { SettleStatus, workerApi, workerFolder, type WorkerPlace, type WorkerSettleRecord } from '../api'
import AgeField from './AgeField.vue'
import AvatarField from './AvatarField.vue'
import PositionField from './PositionField.vue'

/** Where somebody stands who has applied. */
function outcomeOf({ id, settle_status, reject_reason }: WorkerSettleRecord): Outcome | undefined {
  if (!id) return undefined
  if (settle_status === SettleStatus.waiting)
    return {
      look: 'waiting',
      title: '入驻申请审核中',
      text: '审核通过后即可接单',
      buttons: [{ name: '返回' }],
    }
  if (settle_status === SettleStatus.refused)
    return {
      look: 'failed',
      title: '入驻申请未通过',
      text: reject_reason,
      buttons: [{ name: '重新申请', again: true }, { name: '返回' }],
    }
  if ((settle_status ?? SettleStatus.accepted) !== SettleStatus.accepted) return noReviewResult
  return {
    look: 'done',
    title: '入驻成功',
    buttons: [{ name: '开始接单', leads: `${workerFolder}/techWorker/index` }],
  }
}

function placeOf({ longitude, latitude, ...record }: WorkerSettleRecord): WorkerPlace | null {
  if (!longitude || !latitude) return null
  const { province = '', city = '', district = '', address = '' } = record
  const { province_id, city_id, district_id, town, town_id } = record
  return {
    longitude: String(longitude),
    latitude: String(latitude),
    province,
    city,
    district,
    address,
    province_id,
    city_id,
    district_id,
    town,
    town_id,
  }
}

export default defineApplication({
  title: '申请入驻',
  load: workerApi.settle,
  outcome: outcomeOf,
  values: (record) => ({
    avatar: record.avatar ?? '',
    name: record.name ?? '',
    gender: record.gender ?? 0,
    age: record.age ? Number(record.age) : ('' as number | ''),
    mobile: String(record.mobile ?? ''),
    place: placeOf(record),
    qualification_certificate: record.qualification_certificate ?? [],
    idcard: String(record.idcard ?? ''),
    idcard_front: record.idcard_front ?? '',
    idcard_back: record.idcard_back ?? '',
  }),
  fields: () => [
    { name: 'avatar', kind: 'own', label: '头像', component: AvatarField },
    { name: 'name', kind: 'text', label: '姓名', required: '姓名不能为空' },
    {
      name: 'gender',
      kind: 'select',
      label: '性别',
      placeholder: '请选择性别',
      required: '性别不能为空',
      options: [
        { text: '男', value: 1 },
        { text: '女', value: 2 },
      ],
    },
    { name: 'age', kind: 'own', label: '年龄', required: '年龄不能为空', component: AgeField },
    { name: 'mobile', kind: 'mobile', label: '电话', required: '电话不能为空' },
    { name: 'place', kind: 'own', label: '地址', required: '请选择地址', component: PositionField },
    {
      name: 'qualification_certificate',
      kind: 'pictures',
      label: '资格证书',
      required: '请上传资格证书',
      text: '上传证书',
    },
    { name: 'idcard', kind: 'idCard', label: '身份证号码', required: '身份证号码不能为空' },
    ...idCardPictures,
  ],
  submitText: '提交申请',
  async send({ place, age, ...form }, { id }) {
    if (place) await workerApi.apply({ ...form, ...place, age: Number(age), id }, { showLoading: true })
  },
})
