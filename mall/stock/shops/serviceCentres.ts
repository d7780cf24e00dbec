import type { ServiceCentreRecord } from '@/routes/customAddons3/InvitationBonus/api'
import { slice, type Visit } from '../../engine'
import { demoPeople } from '../people/people'
import { districtIn } from '../regions'
import { perCent, teamOrders, type TeamOrder } from '../people/teamOrders'
import { wallet } from '../money/wallet'

export interface ServiceCentre extends ServiceCentreRecord {
  /** Who runs it. */
  ownerId: number
  num: string
}

const picture = (name: string) => `/static/certificate/${name}.svg`

const seeds = [
  { name: '青禾西湖服务中心', place: '浙江省杭州市西湖区', address: '翠苑街道文三路99号', owner: '周启航' },
  { name: '平江服务中心', place: '江苏省苏州市姑苏区', address: '平江路12号', owner: '南风知意' },
  { name: '玉林服务中心', place: '四川省成都市武侯区', address: '玉林西路8号', owner: '一颗栗子' },
]

/** Places where members look after others of their region; the first is run by the promoter. */
export const serviceCentres = slice(() =>
  seeds.map(({ name, place, address, owner }, index): ServiceCentre => {
    const district = districtIn(place)
    return {
      id: index + 1,
      ownerId: index ? 200 + index : demoPeople.promoter.user_id,
      num: `FW${String(index + 1).padStart(6, '0')}`,
      name,
      province_id: district?.province_id ?? '',
      city_id: district?.city_id ?? '',
      area_id: district?.district_id ?? '',
      province_name: district?.province,
      city_name: district?.city,
      area_name: district?.district,
      address,
      nickname: owner,
      mobile: index ? `1390000010${index}` : demoPeople.promoter.mobile,
      idcard: '330106199001010018',
      idcard_front: picture('front_crad'),
      idcard_back: picture('reverse_crad'),
      license_img: picture('business'),
      user_license_img: picture('business'),
      business_img: [1, 2].map((at) => `/static/store/${name}${at}.svg`),
    }
  }),
)

/** The one that who calls runs. */
export const ownCentre = (visit: Visit) =>
  visit.of(serviceCentres).find(({ ownerId }) => ownerId === visit.user.user_id)

/** What a centre gets for an order of its members, in cents. */
export const centreReward = ({ cents }: TeamOrder) => perCent(cents, 5)

/** The account in which who runs a centre finds its rewards. */
export const rewardIncome = 'rewardIncome'

/** The wallet with what the centres have earned. */
export const centreWallet = slice((mall) => {
  const accounts = mall.of(wallet)
  const { user_id } = demoPeople.promoter
  const settled = mall.of(teamOrders).filter(({ isSettled }) => isSettled)
  for (const order of settled.toReversed())
    accounts.credit(user_id, rewardIncome, centreReward(order), '业绩奖励', {
      kind: 'order',
      orderNo: order.no,
      time: order.settlesAt,
    })
  accounts.debit(user_id, rewardIncome, 3000, '提现到银行卡', { kind: 'withdrawal' })
  return accounts
})
