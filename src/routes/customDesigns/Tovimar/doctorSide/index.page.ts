import { shallowRef } from 'vue'
import { defineOfficeHome } from '@/modules/backOffice/defineOfficeHome'
import type { Action } from '@/modules/records/types'
import { pageInFront } from '@/platform/pages'
import { toast } from '@/platform/toast'
import type { ApiReply } from '@/utils/server/contract'
import { withQuery } from '@/utils/page/withQuery'
import { tovimarStaff } from '@/utils/session/backOffices'
import { clinicSetting, nothingYet, staffHomeApi, staffSettingApi } from '../api'
import type { StaffMember } from '../api'
import { StaffPosition } from '../records/clinics'
import { staffLists } from './staffLists'

const folder = '/customDesigns/Tovimar/doctorSide'

/** What a call has brought; a refusal is told, and what is known stays. */
async function told<Data>(call: Promise<ApiReply<Data>>, silent?: number) {
  const { code, msg, data } = await call
  if (code !== 0 && code !== silent) toast(msg)
  return code === 0 ? data : undefined
}

export default withQuery({}, () => {
  /** Who works here, in the chosen store. Nothing that depends on their position opens without it. */
  const me = shallowRef<Partial<StaffMember>>({})
  let day = { today_patient_num: 0, consultation_num: 0 }
  let hasSetting = false

  async function loadMe() {
    const asked = me.value
    const found = await told(staffHomeApi.me.reply(), nothingYet)
    // Another store has been chosen meanwhile.
    if (found && asked === me.value) me.value = found
  }
  async function loadSetting() {
    const found = await told(staffSettingApi.config.reply())
    if (found) clinicSetting.set(found.config)
    hasSetting = found !== undefined
  }

  async function load() {
    const [counted, stores] = await Promise.all([
      told(staffHomeApi.day.reply(), nothingYet),
      told(staffHomeApi.stores.reply(), nothingYet),
      me.value.position_id ? undefined : loadMe(),
      hasSetting ? undefined : loadSetting(),
    ])
    day = counted ?? day
    return { ...day, stores: stores ?? [] }
  }

  /** Opens it, where the position is known; else a tap asks for that once more. */
  const entry = (name: string, icon: string, opens: (position: number) => string): Action => {
    const { position_id } = me.value
    if (position_id) return { name, icon, opens: opens(position_id) }
    return {
      name,
      icon,
      async run() {
        const page = pageInFront()
        await loadMe()
        if (me.value.position_id) page.open(opens(me.value.position_id))
      },
    }
  }

  return defineOfficeHome({
    title: '机构后台',
    picture: '/addons/Store/store_bg.png',
    load,
    reload: 'show',
    stores: ({ stores = [] }) => ({
      current: me.value.store_name ?? '',
      all: stores.map(({ id, store_name: name }) => ({ id, name })),
      choose(id) {
        tovimarStaff.workFor(id)
        me.value = { store_name: stores.find((store) => store.id === id)?.store_name }
      },
    }),
    card({ today_patient_num = 0, consultation_num = 0 }) {
      const { nickname, position_id = 0 } = me.value
      const [today, waiting] = staffLists(position_id)
      const opened = (list: typeof today) => (position_id ? list.opens : undefined)
      return {
        name: nickname ?? '',
        marks: positionNames[position_id] ? [positionNames[position_id]] : [],
        lines: [],
        figures: [
          { title: '今日患者', value: today_patient_num, opens: opened(today) },
          { title: '候诊患者', value: consultation_num, opens: opened(waiting) },
        ],
        buttons: [{ name: '设置', icon: 'setting-o', opens: `${folder}/setting` }],
      }
    },
    menus() {
      const { position_id = 0 } = me.value
      const isSeeing = position_id !== StaffPosition.pharmacist && position_id !== StaffPosition.technician
      const [today, waiting] = staffLists(position_id)
      return [
        {
          title: '今日工作',
          entries: [
            entry(today.name, 'todo-list-o', (position) => staffLists(position)[0].opens),
            entry(waiting.name, 'clock-o', (position) => staffLists(position)[1].opens),
            entry('扫码核销', 'scan', (position) => `${folder}/scanCode?position_id=${position}`),
          ],
        },
        {
          title: '患者服务',
          entries: [
            ...(isSeeing
              ? [entry('全部患者', 'friends-o', (position) => `${folder}/myPatient?position_id=${position}`)]
              : []),
            ...(position_id === StaffPosition.doctor
              ? [{ name: '处方记录', icon: 'description-o', opens: `${folder}/prescribeRecord` }]
              : []),
            { name: '患者评价', icon: 'comment-o', opens: `${folder}/myComment` },
            { name: '咨询消息', icon: 'chat-o', opens: `${folder}/consultingNews` },
          ],
        },
      ]
    },
  })
})

const positionNames: Record<number, string | undefined> = {
  [StaffPosition.doctor]: '医生',
  [StaffPosition.nurse]: '护士',
  [StaffPosition.pharmacist]: '药师',
  [StaffPosition.technician]: '技师',
}
