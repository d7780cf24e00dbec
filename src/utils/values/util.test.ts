import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import * as network from '@/platform/network'
import * as systemInfo from '@/platform/systemInfo'
import { useRootStore } from '@/store/root'
import { moneyText, dollarsSymbol, exactToFixed, formatLargeNumber, keepDecimal, numSystemVal } from './money'
import { typedAmount } from './typed'
import { appendUrlParams } from '@/utils/page/links'
import { colorRgbaFun } from './colors'
import { deepClone, getObjValue, safeParseJSON, transArr } from './data'
import { exactAdd, exactDivide, exactMultiply, exactPriceMultiply, exactSubtract } from './exact'
import { formatWatchTime, getWeek } from './dates'
import { told } from './told'
import { getAddrInfo } from '@/utils/place/places'
import { waitForNetwork } from '@/utils/phone/device'

beforeEach(() => setActivePinia(createPinia()))

it.each([
  [['周启航', 0], '周启航有0元'],
  [['周启航', undefined], undefined],
  [['周启航', NaN], undefined],
])('tells of %j: %s', ([name, amount], text) => {
  expect(told`${name}有${amount}元`).toBe(text)
})

describe('money', () => {
  const work: Record<string, (...values: never[]) => unknown> = {
    keepDecimal,
    typedAmount,
    exactToFixed,
    exactAdd,
    exactSubtract,
    exactMultiply,
    exactDivide,
    exactPriceMultiply,
    numSystemVal,
    moneyText,
    formatLargeNumber,
  }
  it.each([
    ['keepDecimal', [2.5], '2.50'],
    ['keepDecimal', [1.005], '1.00'],
    ['keepDecimal', ['-0.125'], '-0.13'],
    ['keepDecimal', [''], '0.00'],
    ['typedAmount', ['abc12.345'], '12.34'],
    ['typedAmount', ['1..5'], '1.'],
    ['typedAmount', ['007'], '7'],
    ['typedAmount', ['.'], '0.'],
    ['keepDecimal', ['abc'], 'NaN'],
    ['exactToFixed', [0.125], '0.13'],
    ['exactToFixed', [-0.125], '-0.12'],
    ['exactToFixed', [1.005], '1.00'],
    ['exactToFixed', [3.14159, 3], '3.142'],
    ['exactAdd', [0.1, '0.2'], 0.3],
    ['exactSubtract', [1, 0.9], 0.1],
    ['exactMultiply', [19.9, 100], 1990],
    ['exactDivide', [0.3, 0.1], 3],
    ['exactPriceMultiply', ['33.33', 3], 99.99],
    ['numSystemVal', ['12.5'], '12.50'],
    ['numSystemVal', [undefined], ''],
    ['moneyText', [459], '￥459.00'],
    ['moneyText', ['168.5', '$'], '$168.50'],
    ['moneyText', [0], '￥0.00'],
    ['moneyText', [null], '--'],
    ['moneyText', ['面议'], '￥面议'],
    ['formatLargeNumber', [9999], '9999'],
    ['formatLargeNumber', [19_999], '1.9万'],
    ['formatLargeNumber', [300_000_000], '3亿'],
  ])('%s%j is %s', (name, values, result) => {
    expect(work[name]?.(...(values as never[]))).toBe(result)
  })

  it('shows the symbol that the mall or its stores have set, as soon as they set it', () => {
    expect([dollarsSymbol(), dollarsSymbol('store')]).toEqual(['￥', '￥'])
    useRootStore().setMallConfig({ basic: { dollars_symbol: '$' } })
    expect([dollarsSymbol(), dollarsSymbol('store')]).toEqual(['$', '￥'])
  })
})

describe('data from outside', () => {
  const record = { id: 1 }
  it.each([
    ['{"id":1}', null, { id: 1 }],
    ['%7B%22id%22%3A1%7D', null, { id: 1 }],
    [record, null, record],
    ['not json', [], []],
    ['%', 'fallback', 'fallback'],
    [undefined, 0, 0],
    ['{"id":1}', [], []],
    ['null', {}, {}],
  ])('reads %j, else %j', (value, fallback, result) => {
    expect(safeParseJSON<unknown>(value, fallback)).toEqual(result)
  })

  it('follows keys as far as they lead', () => {
    const order = { address_info: { name: '林', mobile: null } }
    expect(getObjValue(order, ['address_info', 'name'], '')).toBe('林')
    expect(getObjValue(order, ['address_info', 'mobile'], '')).toBe('')
    expect(getObjValue(order, ['address', 'name'], '-')).toBe('-')
    expect(getObjValue({}, ['constructor', 'name'], '-')).toBe('-')
  })

  it('copies without sharing', () => {
    const list = [{ id: 1 }, { id: 2 }, { id: 3 }]
    const pieces = transArr(list, 2)
    expect(pieces).toEqual([[{ id: 1 }, { id: 2 }], [{ id: 3 }]])
    expect(pieces[0]?.[0]).not.toBe(list[0])
    expect(transArr([1, 2], 0)).toEqual([[1], [2]])
    expect(deepClone(list)[0]).not.toBe(list[0])
  })

  it.each([
    ['/a/b?x=1&y=2', { y: 3, z: 4 }, '/a/b?x=1&y=3&z=4'],
    ['/a', {}, '/a?'],
    ['/a?x=1?y=2', { name: '积分' }, '/a?x=1&name=积分'],
    ['/a', { label: 'A&B 50%' }, '/a?label=A%26B 50%25'],
  ])('adds to %s %j', (url, params, result) => {
    expect(appendUrlParams(url, params)).toBe(result)
  })
})

describe('times, colours and places', () => {
  it.each([
    ['2024-05-01', '周三'],
    ['2024-05-05 23:59:59', '周日'],
    ['', ''],
  ])('%s is %s', (date, day) => {
    expect(getWeek(date)).toBe(day)
  })

  it.each([
    [3725, '1小时2分5秒'],
    [3600, '1小时0分0秒'],
    [65.9, '1分5秒'],
    [-3, '0秒'],
  ])('%d seconds are %s', (seconds, text) => {
    expect(formatWatchTime(seconds)).toBe(text)
  })

  it.each([
    ['#eb3534', 'rgba(235, 53, 52, 0.1)'],
    ['#FFF', 'rgba(255, 255, 255, 0.1)'],
    ['tomato', 'tomato'],
  ])('tints %s', (color, tinted) => {
    expect(colorRgbaFun(color, 0.1)).toBe(tinted)
  })

  it.each([
    ['浙江省杭州市西湖区文三路478号', '浙江省|杭州市|西湖区|文三路478号银泰'],
    ['北京市朝阳区建国路', '北京市|北京市|朝阳区|建国路银泰'],
    ['广东省东莞市南城街道鸿福路社区', '广东省|东莞市|南城街道|鸿福路社区银泰'],
    [
      '新疆维吾尔自治区伊犁哈萨克自治州察布查尔锡伯自治县银泰',
      '新疆维吾尔自治区|伊犁哈萨克自治州|察布查尔锡伯自治县|银泰',
    ],
    ['湖南省永州市道县道州路', '湖南省|永州市|道县|道州路银泰'],
    ['湖北省荆州市沙市区北京中路', '湖北省|荆州市|沙市区|北京中路银泰'],
    ['湖南省常德市津市市人民路', '湖南省|常德市|津市市|人民路银泰'],
    ['山东省济南市市中区经四路', '山东省|济南市|市中区|经四路银泰'],
    ['Main Street 5', ''],
  ])('splits %s', (address, parts) => {
    expect(Object.values(getAddrInfo({ address, name: '银泰' }) ?? {}).join('|')).toBe(parts)
  })
})

describe('waiting for the network', () => {
  async function settledAfter(ms: number) {
    let settled = false
    void waitForNetwork().then(() => (settled = true))
    await vi.advanceTimersByTimeAsync(ms)
    return settled
  }

  it('holds up only an iPhone without any, until a quick network is there or ten seconds are over', async () => {
    vi.useFakeTimers()
    const info = systemInfo.getSystemInfo()
    const phone = vi.spyOn(systemInfo, 'getSystemInfo').mockReturnValue({ ...info, platform: 'android' })
    const type = vi.spyOn(network, 'getNetworkType').mockResolvedValue('none')
    const stop = vi.fn()
    let report: Parameters<typeof network.onNetworkChange>[0] = () => {}
    vi.spyOn(network, 'onNetworkChange').mockImplementation((listener) => {
      report = listener
      return stop
    })
    expect(await settledAfter(0)).toBe(true)

    phone.mockReturnValue({ ...info, platform: 'ios' })
    expect(await settledAfter(9999)).toBe(false)
    await vi.advanceTimersByTimeAsync(1)
    expect(stop).toHaveBeenCalledTimes(1)

    const waiting = waitForNetwork()
    await vi.advanceTimersByTimeAsync(0)
    report({ isConnected: true, networkType: '3g' })
    expect(stop).toHaveBeenCalledTimes(1)
    report({ isConnected: true, networkType: 'wifi' })
    await waiting
    expect(stop).toHaveBeenCalledTimes(2)

    type.mockRejectedValue(new Error('unknown'))
    expect(await settledAfter(0)).toBe(true)
    vi.useRealTimers()
  })
})
