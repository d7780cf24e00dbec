import { demoPeople } from '@mall/stock/people/people'
import type { OpenApp } from './kit'
import { Code, readCode } from './waysIn'

/** The pages in which one of these modules of the cashier or the checkout takes part. */
export function pagesThatUse(...modules: string[]) {
  const code = new Code(readCode('src'))
  const isMeant = ({ file }: { file: string }) =>
    modules.some((name) => file.endsWith(`/${name}.ts`) || file.endsWith(`/${name}.vue`))
  return code.routes.filter((route) => code.of(route).some(isMeant))
}

/** What is tapped, or typed into a field, before a page's main button has anything to do. */
const firstSteps: Record<string, (string | [field: string, text: string])[]> = {
  '/customAddons/ScoreGame/consumerCardRecharge': ['请选择赠送实体店', '青禾理疗馆·华星时代广场店'],
  '/customAddons/ScoreSecondaryCard/cardDetail': ['选择赠送项', '青禾理疗馆·华星时代广场店'],
  '/customAddons2/SuperOrder/DeclarationArea/submitOrder': [
    ['请输入管理服务商ID/手机号', '301'],
    '搜索',
    '确定',
    ['请输入销售服务商ID/手机号', demoPeople.promoter.mobile],
    '搜索',
    '确定',
  ],
  '/customAddons3/BigBrandOrdering/shopGoods': ['选规格', '加入购物车'],
  '/plugins/Mch/pay/cashRegister': ['1', '2', '确定'],
  '/plugins/pages/center/recharge/recharge': ['500元'],
  '/plugins2/ElectronCoupon/index': ['立即激活'],
  '/plugins5/VostraneSupplyChain/goodsDetail': ['立即购买'],
}

/** What somebody types into a field that asks for this. */
const typed: [RegExp, string][] = [
  [/姓名/, '林小满'],
  [/身份证/, '11010519491231002X'],
  [/手机|账号|联系/, '13900000001'],
  [/金额|¥/, '12'],
  [/数/, '3'],
]
const fields = 'input:not([type=checkbox], [type=radio], [type=file], [type=search])'
const mainButtons = [
  '.van-dialog__confirm',
  '.kr-popup .confirm',
  '.van-picker__confirm',
  '.van-action-sheet__item',
  '.van-button--primary:not(.van-button--plain, :disabled)',
  '.pill:not(.plain)',
].join()

const isSeen = (element: HTMLElement) => {
  for (let at: HTMLElement | null = element; at; at = at.parentElement)
    if (at.style.display === 'none' || at.hidden) return false
  return true
}
const seen = (layer: HTMLElement, selector: string) =>
  [...layer.querySelectorAll<HTMLElement>(selector)].filter(isSeen)

async function fillIn(app: OpenApp) {
  for (const stepper of app.screen.flatMap((layer) => seen(layer, '.van-stepper')))
    if (stepper.querySelector('input')?.value === '0')
      stepper.querySelector<HTMLElement>('.van-stepper__plus')?.click()
  for (const input of app.screen.flatMap((layer) => seen(layer, fields))) {
    if (!(input instanceof HTMLInputElement) || input.value || input.readOnly || input.disabled) continue
    const words = `${input.placeholder}${input.closest('.van-cell')?.textContent}`
    const text = typed.find(([asked]) => asked.test(words))?.[1]
    if (!text) continue
    input.value = text
    for (const name of ['input', 'change', 'blur']) input.dispatchEvent(new Event(name, { bubbles: true }))
    await app.settle()
  }
}

/**
 * Buys what a page sells, as somebody does who fills in what is empty and taps the main button of what lies on top, until
 * `isDone`. False where that leads nowhere.
 */
export async function buy(app: OpenApp, payType: string, isDone: () => boolean) {
  for (const step of firstSteps[app.route ?? ''] ?? []) {
    if (typeof step !== 'string') await app.type(...step)
    else if (app.has(step)) await app.tap(step)
  }
  for (let taps = 0; taps < 12; taps += 1) {
    await fillIn(app)
    // Cloud stock asks for it before it orders.
    if (payType !== '余额支付' && app.has('请输入支付密码')) await app.press('123456')
    if (app.has(payType) && !app.find(payType).closest('.chosen')) await app.tap(payType)
    const places = [...app.screen].reverse().flatMap((layer) => [...seen(layer, '.van-popup'), layer])
    const button = places.map((place) => seen(place, mainButtons).at(-1)).find(Boolean)
    if (!button) return false
    button.click()
    await app.settle()
    if (isDone()) return true
  }
  return false
}
