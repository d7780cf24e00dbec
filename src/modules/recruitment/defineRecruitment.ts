import { defineComponent, h, type VNode } from 'vue'
import type { EntryGoods, Recruitment } from '@/utils/api/records/recruitment'
import RecruitmentPage from './RecruitmentPage.vue'

/** What `RecruitmentOffer` shows beside the mall's own words. */
export interface Offer<Data> {
  /** The page with what has to be agreed to. */
  agreement: string
  /** The picture beside what has to be done first. */
  picture: string
  /** The currency of the goods that admit whoever buys them, and their page. */
  symbol(): string
  goodsPage(goods: EntryGoods): string
  /** What has to be done first, where it isn't to buy one of those goods, and the way to do it. */
  condition?(data: Data): { text: string; run?: () => void } | undefined
  /** What only this page has, above the agreement; "changed" loads everything again. */
  panel?(data: Data): VNode | undefined
}

/** The page on which a mall looks for shops: what it offers, what it asks for, and the way to apply. */
export interface ShopRecruitment<Data> extends Offer<Data> {
  load(): Promise<Data>
  /** The form, which also tells what has become of it. */
  application: string
  /** What the check is called that the server may ask for first: "请进行企业认证". */
  verification?: string
}

export type AnyShopRecruitment = ShopRecruitment<Recruitment>

export function defineRecruitment<Data extends Recruitment>(recruitment: ShopRecruitment<Data>) {
  const checked = recruitment as ShopRecruitment<never> as AnyShopRecruitment
  return defineComponent({
    name: 'RecruitmentPage',
    render: () => h(RecruitmentPage, { recruitment: checked }),
  })
}
