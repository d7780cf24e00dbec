/*
 * Logs two staff roles into one demo mall and checks that each office finds its own person from
 * the headers that the stored tokens fill.
 */
import { expect, it } from 'vitest'
import { kelmontStaff, tovimarStaff } from '@/utils/session/backOffices'
import { Visit } from '../../engine'
import { Mall } from '../../index'
import { staff, staffSession } from './staff'

it('knows colleagues of one office apart by what their phones have stored', () => {
  const mall = new Mall()
  const stored = { ...staffSession('tovimar-3', mall), ...staffSession('kelmont', mall) }
  const [clinic, courses] = [tovimarStaff.session, kelmontStaff.session]
  const headers = {
    [clinic.header]: stored[clinic.token.key] ?? '',
    [courses.header]: stored[courses.token.key] ?? '',
  }
  expect(staff.tovimar.caller(new Visit(mall, { headers })).position_id).toBe(3)
  // The role 'kelmont' carries no number, so the lookup falls back to its first colleague, group
  // 3.
  expect(staff.kelmont.caller(new Visit(mall, { headers })).group).toBe(3)
  const stranger = { [clinic.header]: staff.tovimar.tokenOf(77) }
  expect(() => staff.tovimar.caller(new Visit(mall, { headers: stranger }))).toThrow('请先登录')
})
