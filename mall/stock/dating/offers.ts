/*
 * Describes what each membership level offers, from one table of rights. rightsFor compares the
 * table with a member's level and explains what is still locked. levelOffers is built once on
 * loading and joins the same table with the gift packs, so a change to a right shows in both.
 */
import type { LevelRight, MembershipLevel } from '@/routes/customDesigns/Brenquil/members'
import { priceText } from '../../engine/format'
import { datingPacks, firstDatingPack } from '../goods/datingPacks'
import { datingLevels, type DatingLevel } from './levels'

const folder = '/customDesigns/Brenquil/Sarvelle'
const rightIcon = (name: string) => `/static/Brenquil/right-${name}.svg`

/** `from`: the first level that has it. */
type Offer = Required<Pick<LevelRight, 'title' | 'icon' | 'rule'>> & { from: DatingLevel; route?: string }

/**
 * An empty rule is what makes rightsFor return a pic_link, so a route has an effect only beside an
 * empty rule. With neither, the link's params stay empty. The order here is the order shown.
 */
const offers: Offer[] = [
  {
    title: '会员推荐',
    icon: rightIcon('heart'),
    from: 1,
    rule: '<p>每天为您推荐与您的期待相符的会员。</p><p>资料越完整，推荐越准确。</p>',
  },
  {
    title: '线下活动',
    icon: rightIcon('calendar'),
    from: 1,
    rule: '',
    route: `${folder}/eventRegistration/index?isUser=0`,
  },
  {
    title: '专属头像框',
    icon: rightIcon('star'),
    from: 2,
    rule: '<p>头像在列表、动态与个人主页都带有会员专属头像框。</p>',
  },
  {
    title: '速配偏好',
    icon: rightIcon('settings'),
    from: 2,
    rule: '',
    route: `${folder}/speedDating/preferenceSet`,
  },
  {
    title: '登录时间',
    icon: rightIcon('clock'),
    from: 2,
    rule: '<p>在粉丝与关注列表中查看对方最后一次登录的时间。</p>',
  },
  {
    title: '屏蔽广告',
    icon: rightIcon('shield'),
    from: 2,
    rule: '<p>在【个人中心】的【广告设置】中打开后，商城首页不再向您展示广告。</p>',
  },
  {
    title: '情侣墙',
    icon: rightIcon('camera'),
    from: 3,
    rule: '',
    route: `${folder}/coupleWall/index`,
  },
  // Its page isn't ready: the right is there without a link.
  { title: '红娘牵线', icon: rightIcon('message'), from: 1, rule: '' },
]

/** What members see on their own page: all rights, also those of higher levels. */
export const rightsFor = (level: DatingLevel): LevelRight[] =>
  offers.map(({ title, icon, from, rule, route }) => ({
    title,
    icon,
    is_active: Number(level >= from),
    ...(level < from && { desc: `【${title}】为${datingLevels[from].name}专享，升级后即可使用` }),
    ...(rule ? { rule } : { pic_link: { params: { ...(route && { route }) } } }),
  }))

const agreement = (name: string) =>
  `<h3>${name}服务协议</h3>` +
  '<p>一、会员等级在礼包付款后立即生效，长期有效。</p>' +
  '<p>二、请如实填写资料，并尊重其他会员；发布不实或骚扰信息的，平台可暂停其会员权益。</p>' +
  '<p>三、线上沟通请勿转账，首次见面请选择公共场所。</p>' +
  '<p>四、礼包中的实物商品按商城规则配送与退换。</p>'

/** The levels as the membership centre sells them; everybody is of the first one. */
export const levelOffers: MembershipLevel[] = ([1, 2, 3] as const).map((level) => {
  const { name } = datingLevels[level]
  // Ids are given before filtering, because they stand for the place in the whole list: the third
  // pack is firstDatingPack + 2 even if it is the only one of its level. DatingMembers subtracts
  // firstDatingPack again to find the level that was bought, so both sides must count alike.
  const packs = datingPacks.map((pack, index) => ({ ...pack, id: firstDatingPack + index }))
  // The level's price is that of its first pack. Without a pack the price is undefined and the
  // setting is empty.
  const own = packs.filter((pack) => pack.level === level)
  // Pack prices are multiplied by 100 because priceText is given cents. The rights listed include
  // those of the lower levels: level 2 shows everything from 1 and 2.
  return {
    level,
    name,
    price: own[0] && priceText(own[0].price * 100),
    setting: own.map((pack) => ({
      goods_ids: pack.id,
      name: pack.name,
      price: priceText(pack.price * 100),
      cover_pic: `/static/goods/${pack.shape}-${pack.tone}.svg`,
    })),
    right_list: offers
      .filter(({ from }) => from <= level)
      .map(({ title, icon, from }) => ({
        title,
        icon,
        ...(title !== '红娘牵线' && {
          description: `${datingLevels[from].name}及以上等级可用\n由交友社区提供`,
        }),
      })),
    service_rule: agreement(name),
    confirm_desc: `开通${name}需购买对应礼包，付款后等级立即生效。`,
  }
})
