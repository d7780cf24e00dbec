import { idCardSamples } from '@/components/pictures/idCardSamples'
import { defineApplication } from '@/modules/application/defineApplication'
import { withoutUnknown } from '@/modules/form/withoutUnknown'
import { given } from '@/utils/server/failure'
import { workerApi, workerFolder, type WorkerSettleRecord } from '../api'
import AvatarField from './AvatarField.vue'

const genders: Record<number, string> = { 1: '男', 2: '女' }

const placeOf = ({ latitude, longitude, address = '' }: WorkerSettleRecord) =>
  latitude && longitude
    ? { name: '', address, latitude: Number(latitude), longitude: Number(longitude) }
    : null

export default defineApplication({
  title: '编辑资料',
  load: () => given(workerApi.settle()),
  outcome: ({ id }) =>
    id
      ? undefined
      : {
          look: 'waiting',
          title: '您还没有入驻',
          buttons: [{ name: '去入驻', leads: `${workerFolder}/techWorker/settle` }],
        },
  leaves: true,
  values: (record) => ({
    avatar: record.avatar ?? '',
    name: record.name ?? '',
    gender: genders[record.gender ?? 0] ?? '保密',
    idcard: String(record.idcard ?? ''),
    mobile: String(record.mobile ?? ''),
    place: placeOf(record),
    desc: record.desc ?? '',
    qualification_certificate: [...new Set(record.qualification_certificate)],
    identity: [record.idcard_front ?? '', record.idcard_back ?? ''].filter(Boolean),
  }),
  fields: (_, record) => [
    { name: 'avatar', kind: 'own', label: '头像', component: AvatarField },
    { name: 'name', kind: 'text', label: '姓名', disabled: true },
    { name: 'gender', kind: 'text', label: '性别', disabled: true },
    { name: 'mobile', kind: 'mobile', label: '电话' },
    { name: 'place', kind: 'place', label: '地址', placeholder: record.address || '请选择地址' },
    { name: 'desc', kind: 'textarea', label: '个人介绍', placeholder: '介绍一下您的从业经验和擅长项目' },
    { name: 'qualification_certificate', kind: 'pictures', label: '资格证书', text: '上传证书' },
    { name: 'idcard', kind: 'idCard', label: '身份证号码', disabled: true },
    {
      name: 'identity',
      kind: 'pictures',
      label: '身份证照片',
      disabled: true,
      sample: idCardSamples.portrait,
    },
  ],
  submitText: '保存',
  async send({ avatar, mobile, place, desc, qualification_certificate }, record) {
    const { latitude = '', longitude = '', address = '' } = place ?? record
    const profile = { avatar, mobile, address, desc, qualification_certificate }
    const position = { latitude: String(latitude), longitude: String(longitude) }
    const known = withoutUnknown({ ...profile, ...position }, record)
    await workerApi.edit({ ...known, id: record.id ?? 0 }, { showLoading: true })
  },
})
