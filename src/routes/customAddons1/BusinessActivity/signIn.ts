import { logInFirst } from '@/utils/server/failure'
import { storedText } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { businessActivityApi } from './api'

/** The activity whose poster brought the person, and "1" once its sign-in is settled. */
const activityEntry = storedText('business_activity_id')
const settledEntry = storedText('business_activity_sign')

const code = { done: 0, later: 999 }

let running = false

/** Signs the person in to the activity that waits, once; home page and user centre both ask for it. */
export async function signInToActivity() {
  const id = activityEntry.get()
  if (running || !Number(id) || Number(settledEntry.get())) return
  running = true
  try {
    const reply = await businessActivityApi.signIn.reply({ id })
    if (reply.code === code.later) return
    toast(reply.msg)
    // The poster of another activity was scanned meanwhile: that one still waits.
    if (activityEntry.get() !== id) return
    if (reply.code === code.done) activityEntry.remove()
    settledEntry.set(reply.code === logInFirst ? '0' : '1')
  } finally {
    running = false
  }
}
