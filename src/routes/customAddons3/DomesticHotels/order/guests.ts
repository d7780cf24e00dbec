import type { GuestInfo } from '../api'

export const newGuest = (): GuestInfo => ({ guestName: '', cardNo: '', telephone: '' })

/** One for each room: who has been named stays, the last ones go first. */
export function guestsFor(rooms: number, guests: readonly GuestInfo[]) {
  return Array.from({ length: rooms }, (_, index) => guests[index] ?? newGuest())
}

function problemWith({ guestName, cardNo, telephone }: GuestInfo) {
  if (!guestName) return '姓名不能为空'
  if (!cardNo) return '身份证号不能为空'
  if (!telephone) return '联系方式不能为空'
  if (cardNo.length !== 18) return '身份证号不正确'
  if (telephone.length !== 11) return '联系方式不正确'
  return undefined
}

/** What is still missing of the first guest who isn't fully named. */
export function guestProblem(guests: readonly GuestInfo[]) {
  const at = guests.findIndex(problemWith)
  const guest = guests[at]
  return guest && `住客${at + 1}${problemWith(guest)}`
}
