import { defineOfficeHome } from '@/modules/backOffice/defineOfficeHome'
import type { Action } from '@/modules/records/types'
import { pageInFront } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { accepted } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { tovimarStaff } from '@/utils/session/backOffices'
import { loadClinicSetting, nothingYet, staffHomeApi, staffSettingApi, type StaffMember } from '../api'
import { StaffPosition } from '../records/clinics'
import { staffLists } from './staffLists'

const folder = '/customDesigns/Tovimar/doctorSide'

const part = { immediate: false, isPart: true }
const silent = [0, nothingYet]
const quietDay = { today_patient_num: 0, consultation_num: 0 }

export default withQuery({}, () => {
  /** Who works here, in the chosen store. Nothing that depends on their position opens without it. */
  const me = useLoad(
    async (): Promise<Partial<StaffMember>> =>
      (await accepted(staffHomeApi.me.reply(), silent)) ?? me.data ?? {},
    part,
  )
  const stores = useLoad(() => accepted(staffHomeApi.stores.reply(), silent), part)
  const setting = useLoad(() => loadClinicSetting(staffSettingApi), part)

  /** Counts the changes of store: what was asked for the last one says nothing of this one. */
  let stay = 0
  let day = quietDay
  async function load() {
    void stores.load()
    if (!me.data?.position_id) void me.load()
    if (!setting.data) void setting.load()
    const asked = stay
    const told = await accepted(staffHomeApi.day.reply(), silent)
    if (told && asked === stay) day = told
    return { ...day, stay: asked }
  }

  /** Opens it, where the position is known; else a tap asks for that once more. */
  const entry = (name: string, icon: string, opens: (position: number) => string): Action => {
    const { position_id } = me.data ?? {}
    if (position_id) return { name, icon, opens: opens(position_id) }
    return {
      name,
      icon,
      async run() {
        const page = pageInFront()
        await me.load()
        if (me.data?.position_id) page.open(opens(me.data.position_id))
      },
    }
  }

  return defineOfficeHome({
    title: '机构后台',
    picture: '/addons/Store/store_bg.png',
    load,
    stores: () => ({
      current: me.data?.store_name ?? '',
      all: (stores.data ?? []).map(({ id, store_name: name }) => ({ id, name })),
      choose(id) {
        tovimarStaff.workFor(id)
        day = quietDay
        stay += 1
        me.data = { store_name: stores.data?.find((store) => store.id === id)?.store_name }
      },
    }),
    card({ today_patient_num = 0, consultation_num = 0, stay: shown }) {
      const { nickname, position_id = 0 } = me.data ?? {}
      const [today, waiting] = staffLists(position_id)
      const opened = (list: typeof today) => (position_id ? list.opens : undefined)
      const known = (patients: number) => (shown === stay ? patients : '--')
      return {
        name: nickname ?? '',
        marks: positionNames[position_id] ? [positionNames[position_id]] : [],
        lines: [],
        figures: [
          { title: '今日患者', value: known(today_patient_num), opens: opened(today) },
          { title: '候诊患者', value: known(consultation_num), opens: opened(waiting) },
        ],
        buttons: [{ name: '设置', icon: 'setting-o', opens: `${folder}/setting` }],
      }
    },
    menus() {
      const { position_id = 0 } = me.data ?? {}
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
