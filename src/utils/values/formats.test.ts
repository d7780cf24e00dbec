import { describe, expect, it, vi } from 'vitest'
import { filterTable } from '@/utils/values/filters'
import { storedText } from '@/platform/storage'
import { $storage } from '@/utils/phone/expiringStorage'
import { calculateAge, dayAhead, getWeek, readDate } from './dates'
import { $form } from './form'

const { fixedCut, formatCountHour, handleNumber, handleTime, textFilter } = filterTable
const opens = new Date(2027, 2, 5, 9, 8, 7)

it.each([
  [handleTime(opens), '2027-03-05 09:08:07'],
  [handleTime(opens.getTime() / 1000, 'MM月DD日'), '03月05日'],
  [handleTime(String(opens.getTime()), 'MM-DD HH:mm'), '03-05 09:08'],
  [handleTime('2027-03-05', 'YYYY年MM月DD日 HH:mm:ss'), '2027年03月05日 00:00:00'],
  [handleTime('2027-03-05 09:08:07', 'HH:mm'), '09:08'],
  [handleTime(0), ''],
  [handleTime('0'), ''],
  [handleTime('0000-00-00 00:00:00'), ''],
  [handleTime(null), ''],
  [handleTime('明天'), '明天'],
  [handleNumber(12_345), '1.2万'],
  [formatCountHour(65), '1分5秒'],
  [textFilter(0), '保修中'],
  [textFilter(null), ''],
  [fixedCut('9999.5'), '9999.50'],
  [fixedCut(-20_000), '-20000.00'],
  [fixedCut(12_000), '1.2万'],
  [$form.formatTel('13800000001'), '138****0001'],
  [$form.formatTel('85212345'), '85****45'],
  [$form.formatTel(undefined), ''],
])('%s', (shown, expected) => {
  expect(shown).toBe(expected)
})

describe('form checks', () => {
  const rules = [
    { rule: ['required', 'isMobile'], name: 'mobile', msg: ['请输入手机号', '手机号有误'] },
    { rule: ['required'], name: 'name', msg: ['请输入姓名'] },
  ] satisfies Parameters<typeof $form.validation<{ mobile: string; name: string }>>[1]

  it.each([
    [{ mobile: '', name: '' }, '请输入手机号'],
    [{ mobile: '12345', name: '' }, '手机号有误'],
    [{ mobile: '13800000001', name: ' ' }, '请输入姓名'],
    [{ mobile: '13800000001', name: '林' }, ''],
  ])('%j: %s', (form, message) => {
    expect($form.validation(form, rules)).toBe(message)
  })

  it.each([
    [{ price: '', card: 1, name: '' }, '请先填写金额'],
    [{ price: '5', card: 1, name: '' }, '最少提现10元'],
    [{ price: 10, card: '', name: '' }, '请选择银行卡'],
    [{ price: 10, card: 1, name: '' }, '请输入姓名'],
    [{ price: 10, card: 0, name: '林' }, ''],
  ])('a withdrawal of %j: %s', (form, message) => {
    const checked = $form.validationOne(form, [
      { rule: 'required', key: 'price', msg: '请先填写金额' },
      { rule: 'range', key: 'price', msg: { min: { value: 10, msg: '最少提现10元' } } },
      {
        rule: 'required',
        key: [
          { name: 'card', msg: '请选择银行卡' },
          { name: 'name', msg: '请输入姓名' },
        ],
      },
    ])
    expect(checked).toBe(message)
  })
})

describe('languages', () => {
  async function restart() {
    vi.resetModules()
    return import('./i18n')
  }

  it('start in Chinese, and stay with the one that was chosen', async () => {
    vi.spyOn(navigator, 'language', 'get').mockReturnValue('en-GB')
    const { changeLocale, t } = await restart()
    expect(t('common.confirm')).toBe('确认')
    changeLocale('fr')
    expect([t('common.confirm'), storedText('locale').get()]).toEqual(['确认', ''])
    changeLocale('en-US')
    expect([t('common.confirm'), t('moxibustion.disconnectContentTips2')]).toEqual(['Confirm', ''])
    expect((await restart()).t('moxibustion.gearText')).toBe('gear')
  })
})

it('forgets an entry after its days, and leaves the plain one of the same name', () => {
  vi.useFakeTimers({ now: opens })
  storedText('openid').set('plain')
  $storage.setStorage({ key: 'openid', data: 'o1' }, { d: 10 })
  vi.setSystemTime(opens.getTime() + 9 * 864e5)
  expect($storage.getStorage('openid')).toBe('o1')
  vi.setSystemTime(opens.getTime() + 10 * 864e5)
  expect($storage.getStorage('openid')).toBeUndefined()
  expect(storedText('openid').get()).toBe('plain')
  vi.useRealTimers()
})

it.each(['Asia/Shanghai', 'America/New_York', 'Pacific/Auckland'])(
  'goes by the mall’s clock in %s',
  (zone) => {
    vi.stubEnv('TZ', zone)
    expect(readDate('2027-01-02 9:30')).toEqual(new Date('2027-01-02T09:30:00+08:00'))
    expect(handleTime(1798858800)).toBe('2027-01-02 11:00:00')
    expect([dayAhead(0), dayAhead(1), getWeek('2027-01-02')]).toEqual(['2027-01-01', '2027-01-02', '周六'])
  },
)

it.each([
  ['2024-06-14', 23],
  ['2024-06-15', 24],
])('somebody born on 15 June 2000 is on %s aged %i', (today, age) => {
  vi.useFakeTimers({ now: new Date(`${today}T12:00:00`) })
  expect(calculateAge('2000-06-15')).toBe(age)
  vi.useRealTimers()
})
