import { customProApi, type UserCustomConfig } from './api'

/** What has been chosen for this order; `is_new` "1" begins a new one, which the last order's wine and box don't join. */
export async function savedBefore(is_new: string): Promise<Partial<UserCustomConfig>> {
  return (is_new !== '1' && (await customProApi.getSaveConfig({ is_new }))) || {}
}
