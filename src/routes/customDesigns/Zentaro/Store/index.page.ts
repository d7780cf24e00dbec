import { defineOfficeHome } from '@/modules/backOffice/defineOfficeHome'
import type { Action } from '@/modules/records/types'
import { withQuery } from '@/utils/page/withQuery'
import { useLoad } from '@/utils/server/useLoad'
import { zentaroStaff, type ZentaroStaffInfo } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'
import { clinicOfficeApi, type ClinicHome } from './api'
import { showClinicPoster } from './clinicPoster'
import { officePage } from './officePage'
import { isAdministrator } from './roles'

const folder = '/customDesigns/Zentaro/Store'
const entry = (name: string, icon: string, opens: string): Action => ({ name, icon, opens })

const orderMemu = [
  entry('待付款', 'pending-payment', `${folder}/adminOrder/list?tabIndex=1`),
  entry('待发货', 'send-gift-o', `${folder}/adminOrder/list?tabIndex=2`),
  entry('待收货', 'logistics', `${folder}/adminOrder/list?tabIndex=3`),
  entry('售后', 'after-sale', `${folder}/adminOrder/refundList`),
]

const memuList = (staff: Partial<ZentaroStaffInfo>) => [
  entry('核销', 'scan', `${folder}/writeoff/index?type=zentaro`),
  entry('预约管理', 'calendar-o', `${folder}/reserve/list`),
  entry('客户管理', 'friends-o', `${folder}/user/list`),
  entry('商品管理', 'goods-collect-o', `${folder}/goods/list`),
  ...(isAdministrator(staff)
    ? [
        entry('数据概览', 'chart-trending-o', '/plugins3/Zentaro/overview'),
        entry('员工管理', 'manager-o', `${folder}/person/list`),
        entry('门诊设置', 'shop-o', `${folder}/storeConfig/storeConfig`),
        entry('提现', 'balance-o', `${folder}/assets/edit`),
      ]
    : []),
]

/** Nothing earned is an amount, too. */
const figure = (title: string, amount: Amount = '') => ({
  title,
  value: String(amount).trim() && Number.isFinite(Number(amount)) ? amount : '*',
})

/** Without the record nobody knows who it is; one may also lack something. */
function idCard(staff: Partial<ZentaroStaffInfo>) {
  const unknown = 'id' in staff ? '' : '--'
  const { account = unknown, username = unknown, id = unknown } = staff
  return { name: account, lines: [`账号:${username}`, `ID:${id}`] }
}

const currentClinic = ({ storeList = [], currentType }: Partial<ClinicHome>) =>
  storeList.find(({ type }) => type === currentType)?.name

export default officePage(
  withQuery({}, () => {
    const home = useLoad(() => clinicOfficeApi.home(), { immediate: false, isPart: true })
    const clinic = () => currentClinic(home.data ?? {})

    return defineOfficeHome({
      title: '门诊管理',
      async load() {
        void home.load()
        return (await zentaroStaff.session.load()) ?? {}
      },
      picture: '/addons/ReservationService/jishi_bg.png',
      ground: 'linear-gradient(133deg, #77AEF3 0%, #1E69E5 100%)',
      stores: () => ({
        current: clinic(),
        all: (home.data?.storeList ?? []).map(({ type: id, name }) => ({ id, name })),
        async choose(type) {
          await clinicOfficeApi.change({ type: Number(type) })
          zentaroStaff.workFor(type)
          // Somebody may have another role there.
          await zentaroStaff.setInfo()
        },
      }),
      card: (staff) => ({
        avatar_url: staff.avatar,
        ...idCard(staff),
        marks: staff.role ? [staff.role] : [],
        figures: isAdministrator(staff)
          ? [figure('可提现', home.data?.info?.balance), figure('待结算', home.data?.info?.unsettled_amount)]
          : [],
        buttons: [
          { name: '门诊二维码', icon: 'qr', run: () => showClinicPoster(clinic() ?? '', staff) },
          { name: '设置', icon: 'setting-o', opens: `${folder}/setting` },
        ],
      }),
      menus: (staff) => [
        {
          title: '店铺订单',
          more: { name: '全部订单', opens: `${folder}/adminOrder/list?tabIndex=0` },
          entries: orderMemu,
        },
        { title: '店铺功能', entries: memuList(staff) },
      ],
    })
  }),
)
