import { defineOfficeHome } from '@/modules/backOffice/defineOfficeHome'
import type { Action } from '@/modules/records/types'
import { pageInFront } from '@/platform/pages'
import { scanCode } from '@/platform/scan'
import { toast } from '@/platform/toast'
import { deviceApi, Standing } from './api'

const picture = (number: number) => `addons/Obrena/operate${number}.png`

/** Opens the device whose code is scanned. */
const scanEntry = (name: string, icon: string, role: number): Action => ({
  name,
  icon,
  async run() {
    const page = pageInFront()
    const code = await scanCode('已取消扫码')
    if (code) page.open('./deviceInfo', { role, code })
    else if (code === '') toast('核销码不正确')
  },
})

export default defineOfficeHome({
  title: '设备门店',
  load: () => deviceApi.me(),
  picture: 'addons/Store/store_bg.png',
  card: ({ id, nickName, avatar_url, standing, start_num, admin_standing, admin_start_num }) => ({
    avatar_url,
    name: nickName,
    marks: [standing, admin_standing].filter(Boolean),
    lines: [`ID:${id ?? ''}`],
    figures: [
      ...(standing ? [{ title: `${standing}启动次数`, value: start_num || 0 }] : []),
      ...(admin_standing ? [{ title: `${admin_standing}启动次数`, value: admin_start_num || 0 }] : []),
    ],
  }),
  menus: ({ standing, admin_standing }) => [
    {
      entries: [
        ...(standing ? [scanEntry('设备扫码', picture(1), Standing.staff)] : []),
        { name: '设备列表', icon: picture(2), opens: './deviceList' },
        { name: '店员列表', icon: picture(3), opens: './clerkList' },
        ...(admin_standing ? [scanEntry('管理员扫码', picture(4), Standing.admin)] : []),
      ],
    },
  ],
})
