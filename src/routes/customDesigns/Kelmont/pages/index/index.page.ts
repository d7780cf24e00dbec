import { h } from 'vue'
import { defineOfficeHome } from '@/modules/backOffice/defineOfficeHome'
import EntryList from '@/modules/records/EntryList.vue'
import { relaunch } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { static_img_url } from '@/utils/mall/mall'
import { buildConfig } from '@/utils/server/buildConfig'
import { kelmontStaff } from '@/utils/session/backOffices'
import { signOut } from '@/utils/session/session'
import { useKelmontStore } from '../store'

const pages = '/customDesigns/Kelmont/pages'
const icon = (name: string) => static_img_url(`addons/Kelmont/icon-${name}.png`)

/** The staff are members by the same login: both sessions end. */
function leave() {
  kelmontStaff.signOut()
  signOut()
  toast('退出成功')
  relaunch('/pages/user/index')
}

export default defineOfficeHome({
  title: buildConfig.courseServiceTitle,
  load: () => useKelmontStore().getUserInfo(),
  card: (staff) => ({
    avatar_url: staff.avatar_url,
    name: staff.user_name ?? '--',
    marks: staff.group_text ? [staff.group_text] : [],
    lines: [staff.mobile ?? '--'],
    figures: [
      { title: '总业绩', value: staff.total_performance ?? '--' },
      { title: '总提成', value: staff.total_commission ?? '--' },
      { title: '可提现', value: staff.withdrawable_money ?? '--' },
      { title: '待结算', value: staff.no_settlement ?? '--' },
    ],
  }),
  menus: () => [],
  panel: () =>
    h('div', { style: '--van-cell-icon-size: 24px' }, [
      h(EntryList, {
        entries: [
          { name: '课程管理', icon: icon('course'), opens: `${pages}/courseManagement/courseManagement` },
          { name: '排期设置', icon: icon('calendar'), opens: `${pages}/scheduleSetup/scheduleSetup` },
          { name: '产品分析', icon: icon('chart'), opens: `${pages}/productAnalytics/productAnalytics` },
          { name: '收益中心', icon: icon('income'), opens: `${pages}/revenueCenter/revenueCenter` },
          { name: '团队业绩', icon: icon('team'), opens: `${pages}/teamPerformance/teamPerformance` },
        ],
      }),
      h(EntryList, {
        entries: [
          { name: '修改密码', icon: icon('change-password'), opens: `${pages}/login/changePassword` },
          { name: '退出登录', icon: icon('logout'), run: leave },
        ],
      }),
    ]),
})
