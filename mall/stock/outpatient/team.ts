import type { StaffForm } from '@/routes/customDesigns/Zentaro/Store/api'
import type { ZentaroStaffInfo } from '@/utils/session/backOffices'
import { refuse, slice, type Mall } from '../../engine'
import { demoPeople, people } from '../people/people'
import { refuseLogin } from '../people/callers'
import { staffedClinics } from './clinics'

const administrator = 1
export const clinicRoles = [
  { name: '门店管理员', desc: '查看全部订单与客户，管理员工、门诊设置和提现' },
  { name: '门店员工', desc: '查看订单和售后，核销，查看预约与绑定的客户' },
]

export interface ClinicWorker {
  id: number
  name: string
  /** With which they log in. */
  mobile: string
  password: string
  /** Counted from 1. */
  role: number
  avatar: string
  clinics: readonly number[]
  /** The one for which they work now. */
  clinicId: number
}

/** Who works in the outpatient clinics. The first is one of the mall's known people, but not its usual shopper. */
class Team {
  readonly all: ClinicWorker[] = [
    {
      id: 1,
      name: '周启航',
      avatar: '/static/avatar/77.svg',
      role: administrator,
      ...demoPeople.promoter,
      clinics: staffedClinics,
      clinicId: 1,
    },
    {
      id: 2,
      name: '沈知夏',
      avatar: '',
      role: 2,
      mobile: '13800000052',
      password: demoPeople.shopper.password,
      clinics: [1],
      clinicId: 1,
    },
  ]

  constructor(private readonly mall: Mall) {}

  find(id: unknown) {
    return this.all.find((one) => one.id === Number(id)) ?? refuse('请先登录', 406)
  }

  /** The shopper's login opens this office, too: whoever tries the mall has only one to remember. */
  logIn(mobile: string, password: string) {
    const found = this.all.find((one) => one.mobile === mobile)
    const person = found ?? (mobile === demoPeople.shopper.mobile ? this.all[0] : undefined)
    return person?.password === password ? person : refuseLogin()
  }

  /** The staff are members of the mall, too. */
  memberOf({ id, mobile, name: nickname }: ClinicWorker) {
    const members = this.mall.of(people)
    return members.byMobile(mobile) ?? members.add({ user_id: 500 + id, nickname, mobile })
  }

  record(who: number): ZentaroStaffInfo {
    const { id, name: account, mobile: username, role: role_id, avatar } = this.find(who)
    return { id, account, username, role: clinicRoles[role_id - 1]?.name ?? '', role_id, avatar }
  }

  save({ id, account, username: mobile, password, role: roleName }: StaffForm, clinicId: number) {
    const others = this.all.filter((one) => one.id !== id)
    if (others.some((one) => one.mobile === mobile)) refuse('该手机号已是员工')
    const role = clinicRoles.findIndex(({ name }) => name === roleName) + 1
    if (!role) refuse('请选择角色')
    if (id) {
      const known = this.find(id)
      Object.assign(known, { mobile, role, password: password || known.password })
      return
    }
    this.all.push({
      id: this.mall.nextId(),
      name: account,
      mobile,
      role,
      avatar: '',
      password: password || mobile.slice(-6),
      clinics: [clinicId],
      clinicId,
    })
  }
}

export const clinicTeam = slice((mall) => new Team(mall))
