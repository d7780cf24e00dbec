import { onScopeDispose, reactive, ref, shallowRef, watch } from 'vue'
import { toast } from '@/platform/toast'
import { mallApi } from '@/utils/api'
import type { FoundMember } from '@/utils/api/records/account'
import { answered, reportFailure } from '@/utils/server/failure'
import { newestOnly } from '@/utils/server/useLoad'

const typingPauseMs = 500
const mobileLength = 11

const byIdOrMobile = (typed: string) =>
  mallApi.user.searchUser({ user_id: typed, type: typed.length === mobileLength ? 1 : 0 })

export interface MemberLookup<Found extends FoundMember = FoundMember> {
  text: string
  readonly member: Found | undefined
  /** Nobody was found. */
  readonly isMissing: boolean
  /** Searches now, without waiting for the end of the typing. */
  find(): Promise<void>
  /** Takes somebody who was chosen elsewhere, such as from a list, without a search. */
  take(chosen: Found): void
}

/**
 * Finds a member while their id or mobile is typed, by the mall's search or an add-on's own. Only the answer to the present text counts: an edit forgets who
 * was found before, so that nothing goes to another than who stands on the screen.
 */
export function useMemberLookup<Found extends FoundMember = FoundMember>(
  call?: (typed: string) => Promise<Found>,
): MemberLookup<Found>
export function useMemberLookup(call: (typed: string) => Promise<FoundMember> = byIdOrMobile): MemberLookup {
  const text = ref('')
  const member = shallowRef<FoundMember>()
  const isMissing = ref(false)
  let pause: ReturnType<typeof setTimeout> | undefined

  const search = newestOnly((typed: string) => answered(call(typed)))

  async function find(isTyping = false) {
    clearTimeout(pause)
    const typed = text.value.trim()
    if (!typed) return
    try {
      const answer = await search(typed)
      if (!answer || text.value.trim() !== typed) return
      const { code, msg, data } = answer.result
      // Servers also answer nobody with success.
      member.value = code === 0 && data?.id ? data : undefined
      isMissing.value = !member.value
      if (code !== 0 && !isTyping) toast(msg)
    } catch (failure) {
      reportFailure(failure)
    }
  }

  watch(
    text,
    () => {
      member.value = undefined
      isMissing.value = false
      clearTimeout(pause)
      pause = setTimeout(() => void find(true), typingPauseMs)
    },
    { flush: 'sync' },
  )
  onScopeDispose(() => clearTimeout(pause))

  function take(chosen: FoundMember) {
    text.value = chosen.mobile || String(chosen.id)
    clearTimeout(pause)
    member.value = chosen
  }

  return reactive({ text, member, isMissing, find: () => find(), take })
}
