import { computed, shallowRef } from 'vue'
import { toast } from '@/platform/toast'
import { exactAdd } from '@/utils/values/exact'
import { SeatState, type Seat, type SeatPlan } from './api'
import { recommendSeats } from './seats'

/** The seats that somebody picks in a hall, which may be loaded anew meanwhile. */
export function useSeatChoice(plan: () => SeatPlan) {
  const codes = shallowRef<string[]>([])
  /** In the order of their choice, without those that somebody else has bought since. */
  const optArr = computed(() =>
    codes.value.flatMap(
      (code) =>
        plan().seatList.find((seat) => seat.SeatCode === code && seat.Status === SeatState.free) ?? [],
    ),
  )
  const keep = (seats: Seat[]) => (codes.value = seats.map(({ SeatCode }) => SeatCode))

  function handleChooseSeat(seat: Seat) {
    if (seat.Status !== SeatState.free) return
    const others = optArr.value.filter((chosen) => chosen !== seat)
    if (others.length < optArr.value.length) keep(others)
    else if (others.length < plan().max) keep([...others, seat])
    else toast(`一次最多购买${plan().max}张票`)
  }
  function smartChoose(count: number) {
    const seats = recommendSeats(plan().seatList, count)
    if (seats.length) keep(seats)
    else toast('剩余座位不足')
  }

  return {
    optArr,
    aPrice: computed(() => optArr.value.reduce((sum, { Price }) => exactAdd(sum, Price), 0)),
    stateOf: (seat: Seat) => (optArr.value.includes(seat) ? SeatState.chosen : seat.Status),
    handleChooseSeat,
    smartChoose,
  }
}
